/*
 * Renders a fixed text that covers headings, inline styles, nested and numbered lists, a
 * quotation, a rule and a code block.
 */
import { Markdown } from '@/ui';
import { Block } from './Block';

/**
 * The backticks are escaped because a bare one would end the template literal.
 */
const TEXT = `# First heading
Running text with **bold**, *italic*, \`code\` and [a link](https://example.com). It goes on for long enough to need a
second line on a phone.

## Second heading
- An item
  - one below it, with a text that is longer than the line so that it has to wrap
1. A numbered item
2. and the next

### Third heading
> A quotation,
> on two lines.

---

\`\`\`
A block of code
\`\`\``;

export const MarkdownBlock = () => (
  <Block title="Markdown">
    <Markdown>{TEXT}</Markdown>
  </Block>
);
