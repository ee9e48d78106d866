/**
 * Builds a request path and keeps each value inside its own segment. Identifiers and days come from links and pushes
 * too, so none of them may lead the request elsewhere: path`/articles/${slug}`.
 */
export function path(literals: TemplateStringsArray, ...values: (string | number)[]): string {
  return literals.reduce((joined, literal, index) => joined + segment(values[index - 1]!) + literal);
}

function segment(value: string | number): string {
  const text = String(value);
  if (text === '' || text === '.' || text === '..') throw new Error(`"${text}" can't be part of a path`);
  return encodeURIComponent(text);
}
