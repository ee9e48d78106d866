export { MedicalSourcesLink } from './sources/MedicalSourcesLink';
export { RelatedArticles } from './today/RelatedArticles';
