/** A stretch of text in one look. */
export interface Span {
  text: string;
  bold?: boolean;
  italic?: boolean;
  code?: boolean;
  link?: string;
}

export type Block =
  | { type: 'heading'; level: number; spans: Span[] }
  | { type: 'paragraph'; spans: Span[] }
  | { type: 'item'; marker: string; depth: number; spans: Span[] }
  | { type: 'quote'; blocks: Block[] }
  | { type: 'code'; text: string }
  | { type: 'rule' };

const FENCE = /^\s*```/;
const HEADING = /^(#{1,6})\s+(.+?)\s*#*$/;
const RULE = /^\s*([-*_])(\s*\1){2,}\s*$/;
const QUOTE = /^\s*>\s?/;
const ITEM = /^(\s*)(?:[-*+]|(\d+)[.)])\s+(.+)$/;

/** Says nothing to who listens. */
export const BULLET = '•';

/** The Markdown that articles, insights and the assistant are written in. HTML stays text. */
export function parseMarkdown(markdown: string): Block[] {
  const lines = markdown.replace(/\r\n?/g, '\n').split('\n');
  const blocks: Block[] = [];

  while (lines.length > 0) {
    const line = lines.shift()!;
    const heading = HEADING.exec(line);
    const item = ITEM.exec(line);

    if (line.trim() === '') continue;
    else if (FENCE.test(line)) {
      blocks.push({ type: 'code', text: takeWhile(lines, (next) => !FENCE.test(next)).join('\n') });
      lines.shift(); // the closing fence
    } else if (heading) {
      blocks.push({ type: 'heading', level: heading[1]!.length, spans: parseSpans(heading[2]!) });
    } else if (RULE.test(line)) {
      blocks.push({ type: 'rule' });
    } else if (QUOTE.test(line)) {
      const quoted = [line, ...takeWhile(lines, (next) => QUOTE.test(next))];
      blocks.push({
        type: 'quote',
        blocks: parseMarkdown(quoted.map((text) => text.replace(QUOTE, '')).join('\n')),
      });
    } else if (item) {
      const [, indent = '', number, text = ''] = item;
      blocks.push({
        type: 'item',
        marker: number ? `${number}.` : BULLET,
        depth: Math.floor(indent.length / 2),
        spans: parseSpans(joined([text, ...takeWhile(lines, isRunningText)])),
      });
    } else {
      blocks.push({
        type: 'paragraph',
        spans: parseSpans(joined([line, ...takeWhile(lines, isRunningText)])),
      });
    }
  }
  return blocks;
}

/** The same without its marks, to be said aloud. */
export const plainText = (markdown: string): string => parseMarkdown(markdown).map(wordsOf).join('\n').trim();

function wordsOf(block: Block): string {
  if (block.type === 'rule') return '';
  if (block.type === 'code') return block.text;
  if (block.type === 'quote') return block.blocks.map(wordsOf).join('\n');
  const words = block.spans.map(({ text }) => text).join('');
  return block.type === 'item' && block.marker !== BULLET ? `${block.marker} ${words}` : words;
}

const isRunningText = (line: string) =>
  line.trim() !== '' && ![FENCE, HEADING, RULE, QUOTE, ITEM].some((start) => start.test(line));

/** Lines of one paragraph flow together, unless one ends in two blanks. */
const joined = (lines: string[]) =>
  lines
    .map((line) => line.trimStart().replace(/ {2,}$/, '\n'))
    .reduce((text, line) => `${text}${/\n$/.test(text) ? '' : ' '}${line}`)
    .trimEnd();

function takeWhile(lines: string[], belongs: (line: string) => boolean): string[] {
  const end = lines.findIndex((line) => !belongs(line));
  return lines.splice(0, end < 0 ? lines.length : end);
}

const MARKS = new RegExp(
  [
    /\\([\\`*_{}[\]()#+\-.!>~|])/, // 1: a mark that means itself
    /`([^`]+)`/, // 2: code
    /\[([^\]]+)\]\(((?:[^\s()]|\([^\s()]*\))+)\)/, // 3, 4: a link, whose address may hold brackets
    /\*\*(?=\S)(.+?\*?)(?<=\S)\*\*/, // 5: bold
    /(?<!\w)__(?=\S)(.+?)(?<=\S)__(?!\w)/, // 6: bold
    /\*(?=\S)(.+?)(?<=\S)\*/, // 7: italic
    /(?<!\w)_(?=\S)(.+?)(?<=\S)_(?!\w)/, // 8: italic
  ]
    .map(({ source }) => source)
    .join('|'),
  'gs',
);

function parseSpans(text: string, look: Omit<Span, 'text'> = {}): Span[] {
  const spans: Span[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [whole, literal, code, label, address, stars, underscores, star, underscore] = match;
    const bold = stars ?? underscores;
    const italic = star ?? underscore;
    if (match.index > end) spans.push({ ...look, text: text.slice(end, match.index) });
    end = match.index + whole.length;

    if (literal) spans.push({ ...look, text: literal });
    else if (code) spans.push({ ...look, text: code, code: true });
    else if (label) spans.push(...parseSpans(label, { ...look, ...webLink(address) }));
    else if (bold) spans.push(...parseSpans(bold, { ...look, bold: true }));
    else if (italic) spans.push(...parseSpans(italic, { ...look, italic: true }));
  }
  if (end < text.length) spans.push({ ...look, text: text.slice(end) });
  return spans;
}

/** The texts come from the service and from an assistant: only addresses that a browser or a mail app opens are links. */
const webLink = (address = '') => (/^(https?|mailto):/i.test(address) ? { link: address } : {});
