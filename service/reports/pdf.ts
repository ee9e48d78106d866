// A PDF writer for one purpose: text, lines and bars on a page, in the fonts that every reader brings along.

const WIDTH = 595;
const HEIGHT = 842;

/** Positions are in points from the top left corner of an A4 page. */
export class PdfPage {
  private readonly commands: string[] = [];

  text(x: number, y: number, text: string, { size = 11, bold = false, color = '#33283a' } = {}): void {
    const font = bold ? 'F2' : 'F1';
    this.commands.push(
      `${fill(color)} BT /${font} ${size} Tf ${x} ${HEIGHT - y} Td (${escaped(text)}) Tj ET`,
    );
  }

  box(x: number, y: number, width: number, height: number, color: string): void {
    this.commands.push(`${fill(color)} ${x} ${HEIGHT - y - height} ${width} ${height} re f`);
  }

  get content(): string {
    return this.commands.join('\n');
  }
}

export function toPdf(pages: PdfPage[]): Buffer {
  const FIRST_PAGE = 5;
  const numberOf = (index: number) => FIRST_PAGE + index * 2;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${numberOf(index)} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap(({ content }, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents ${numberOf(index) + 1} 0 R ` +
        '/Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>',
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ];

  // the table at the end says at which byte each object begins
  let file = '%PDF-1.4\n';
  const starts = objects.map((object, index) => {
    const start = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${starts.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}

function fill(color: string): string {
  const parts = [...Buffer.from(color.slice(1), 'hex')].map((part) => (part / 255).toFixed(3));
  return `${parts.join(' ')} rg`;
}

/** These fonts know the letters of Western Europe only; others become a question mark. */
const escaped = (text: string): string =>
  text.replace(/[^\x20-\x7e\xa0-\xff]/gu, '?').replace(/[\\()]/g, (character) => `\\${character}`);
