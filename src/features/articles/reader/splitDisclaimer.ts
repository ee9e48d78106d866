interface SplitArticle {
  disclaimer: string | null;
  body: string;
}

const isBlank = (line: string | undefined) => line !== undefined && line.trim() === '';
const isQuote = (line: string | undefined) => line?.startsWith('>') === true;

/** Takes the quote off the top of an article: the service puts its disclaimer there. */
export function splitDisclaimer(content: string): SplitArticle {
  const lines = content.split('\n');
  const skip = (from: number, matches: (line: string | undefined) => boolean) => {
    let index = from;
    while (matches(lines[index])) index += 1;
    return index;
  };

  const start = skip(0, isBlank);
  const end = skip(start, isQuote);
  if (end === start) return { disclaimer: null, body: content };
  return {
    disclaimer: lines
      .slice(start, end)
      .map((line) => line.replace(/^>\s?/, ''))
      .join('\n')
      .trim(),
    body: lines.slice(skip(end, isBlank)).join('\n'),
  };
}

/** A long article in pieces, each from one heading to the next, so that only what is on screen is rendered. */
export function inSections(body: string): string[] {
  const sections: string[][] = [[]];
  let isCode = false; // where "# " begins a comment
  for (const line of body.split('\n')) {
    if (/^\s*```/.test(line)) isCode = !isCode;
    if (!isCode && /^#{1,3} /.test(line)) sections.push([]);
    sections.at(-1)!.push(line);
  }
  return sections.map((lines) => lines.join('\n')).filter((section) => section.trim());
}
