export interface PdfText {
  text: string;
  /** In points from the left and the top of the page. */
  x: number;
  y: number;
  size?: number;
  bold?: boolean;
}

export interface PdfBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

const PAGE = { width: 612, height: 792 };

/** The standard fonts know Latin text only, and three characters have a meaning in a text's brackets. */
const escaped = (text: string) => text.replace(/[^\x20-\x7e]/g, '-').replace(/[\\()]/g, '\\$&');

const drawText = ({ text, x, y, size = 10, bold }: PdfText) =>
  `BT /${bold ? 'Bold' : 'Plain'} ${size} Tf ${x} ${PAGE.height - y} Td (${escaped(text)}) Tj ET`;

const drawBox = ({ x, y, width, height }: PdfBox) => `${x} ${PAGE.height - y - height} ${width} ${height} re S`;

/** A document of one page in letter size, in the standard fonts. */
export function pdfPage(title: string, texts: readonly PdfText[], boxes: readonly PdfBox[] = []): ArrayBuffer {
  const drawing = ['0.6 w', ...boxes.map(drawBox), ...texts.map(drawText)].join('\n');
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents 4 0 R ` +
      '/Resources << /Font << /Plain 5 0 R /Bold 6 0 R >> >> >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
    `<< /Title (${escaped(title)}) >>`,
  ];

  let body = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = body.length;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return offset;
  });
  const table = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${table}trailer\n<< /Size ${size} /Root 1 0 R /Info ${objects.length} 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  // All of it is ASCII, so a character is a byte.
  return new TextEncoder().encode(body + end).buffer as ArrayBuffer;
}
