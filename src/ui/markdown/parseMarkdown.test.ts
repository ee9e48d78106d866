import { parseMarkdown, plainText, type Block, type Span } from './parseMarkdown';

const spansOf = (text: string) => {
  const [block] = parseMarkdown(text);
  return block && 'spans' in block ? block.spans : [];
};

it.each<[string, Span[]]>([
  [
    'It is day **12** of your cycle.',
    [{ text: 'It is day ' }, { text: '12', bold: true }, { text: ' of your cycle.' }],
  ],
  ['***both***', [{ text: 'both', bold: true, italic: true }]],
  ['_soft_ and snake_case_words', [{ text: 'soft', italic: true }, { text: ' and snake_case_words' }]],
  ['3 * 4 * 5', [{ text: '3 * 4 * 5' }]],
  ['\\*plain\\*', [{ text: '*' }, { text: 'plain' }, { text: '*' }]],
  ['`**code**`', [{ text: '**code**', code: true }]],
  ['[NHS](https://www.nhs.uk/a)', [{ text: 'NHS', link: 'https://www.nhs.uk/a' }]],
  ['[trap](javascript:alert(1))', [{ text: 'trap' }]],
  ['one\ntwo  \nthree', [{ text: 'one two\nthree' }]],
])('reads %j', (text, spans) => expect(spansOf(text)).toEqual(spans));

it('tells the blocks of an article apart', () => {
  const article = '# Title\n\nIntro\n- one\n  more\n  1. inner\n> quoted\n> on\n\n---\n```\na\n\nb\n```\nEnd';
  const outline = (block: Block): unknown => {
    if (block.type === 'quote') return block.blocks.map(outline);
    if ('spans' in block) return [block.type, block.spans.map(({ text }) => text).join('')];
    return block;
  };
  expect(parseMarkdown(article).map(outline)).toEqual([
    ['heading', 'Title'],
    ['paragraph', 'Intro'],
    ['item', 'one more'],
    ['item', 'inner'],
    [['paragraph', 'quoted on']],
    { type: 'rule' },
    { type: 'code', text: 'a\n\nb' },
    ['paragraph', 'End'],
  ]);
});

it('leaves the words alone for whoever listens', () => {
  expect(plainText('Saved for **today**: cramps.\n\n---\n- Rest\n1. [Call](https://a.b) them')).toBe(
    'Saved for today: cramps.\n\nRest\n1. Call them',
  );
});
