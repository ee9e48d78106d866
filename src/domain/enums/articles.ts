/**
 * Two closed sets of text values, for an article's source and its status.
 */
export enum ArticleSource {
  PUBMED = 'PUBMED',
  MANUAL = 'MANUAL',
  EDITORIAL = 'EDITORIAL',
}

export enum ArticleStatus {
  DRAFT = 'DRAFT',
  PUBLISHED = 'PUBLISHED',
  ARCHIVED = 'ARCHIVED',
}
