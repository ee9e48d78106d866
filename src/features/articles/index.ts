export { MedicalSourcesLink } from './MedicalSourcesLink';
export { RelatedArticles } from './RelatedArticles';
