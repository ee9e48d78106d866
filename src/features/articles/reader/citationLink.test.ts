/*
 * Pins down which link and icon a citation gets, and how an address is found in plain text.
 */
import { addressIn, iconOf, linkOf } from './citationLink';

// In the first row the url wins as link, while the PubMed id still decides the icon.
test.each([
  [{ url: 'https://a.example', pubmedId: '7' }, 'https://a.example', 'medkit-outline'],
  [{ pubmedId: '7' }, 'https://pubmed.ncbi.nlm.nih.gov/7/', 'medkit-outline'],
  [{ doi: '10.1/x' }, 'https://doi.org/10.1/x', 'document-text-outline'],
  [{}, undefined, 'book-outline'],
])('a source with %j leads to %s', (record, link, icon) => {
  const citation = { id: '1', title: 'A study', ...record };
  expect([linkOf(citation), iconOf(citation)]).toEqual([link, icon]);
});

// The match ends before a space or closing bracket, and the scheme must be in lower case.
test.each([
  ['Smith 2020 (https://a.example/x) and https://b.example', 'https://a.example/x'],
  ['www.a.example', undefined],
  ['HTTPS://a.example', undefined],
])('%s names the address %s', (source, address) => {
  expect(addressIn(source)).toBe(address);
});
