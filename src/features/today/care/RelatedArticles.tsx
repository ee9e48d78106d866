/** Articles to go on reading. */
export function RelatedArticles() {
  return null;
}
