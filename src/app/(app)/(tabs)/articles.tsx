export { ArticlesScreen as default } from '@/features/articles/library/ArticlesScreen';
