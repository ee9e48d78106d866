import type { ArticleCitation } from '@ambrel/api-client';

import type { IconName } from '@/ui';

const PUBMED = 'https://pubmed.ncbi.nlm.nih.gov';
const DOI_RESOLVER = 'https://doi.org';

export function linkOf({ url, pubmedId, doi }: ArticleCitation): string | undefined {
  if (url) return url;
  if (pubmedId) return `${PUBMED}/${encodeURIComponent(pubmedId)}/`;
  return doi ? `${DOI_RESOLVER}/${doi}` : undefined;
}

/** Tells what kind of record it is, whatever its link leads to. */
export function iconOf({ url, pubmedId, doi }: ArticleCitation): IconName {
  if (pubmedId) return 'medkit-outline';
  if (doi) return 'document-text-outline';
  return url ? 'link-outline' : 'book-outline';
}

/** The first address in a source that is written as plain text. */
export const addressIn = (source: string): string | undefined => /https?:\/\/[^\s)]+/.exec(source)?.[0];
