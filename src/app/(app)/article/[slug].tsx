export { ArticleDetailScreen as default } from '@/features/articles/reader/ArticleDetailScreen';
