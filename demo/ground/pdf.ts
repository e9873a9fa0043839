/** An answer that is a one-page PDF: a title, and a line of text for each entry. */
export function pdf(title: string, lines: string[] = []): Response {
  // Lines are 18 points apart: the first sits at 745, the second at 727.
  const text = [
    `BT /F1 18 Tf 56 780 Td (${escape(title)}) Tj ET`,
    ...lines.map((line, i) => `BT /F1 11 Tf 56 ${745 - i * 18} Td (${escape(line)}) Tj ET`),
  ].join('\n');
  // An object's number is its position here, counted from 1, so references such as `4 0 R` break
  // if the order changes.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let file = '%PDF-1.4\n';
  // Each offset is taken before its object is appended. The file is written as latin1, one byte
  // per character, so string lengths serve as byte positions.
  const places = objects.map((object, i) => {
    const place = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return place;
  });
  // A cross-reference entry must be exactly 20 bytes, hence the space before the line break.
  const table = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  const size = objects.length + 1;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`;
  return new Response(Buffer.from(file, 'latin1'), { headers: { 'Content-Type': 'application/pdf' } });
}

/**
 * Parentheses delimit a PDF string and the backslash escapes, so a title like `a(b)` becomes
 * `a\(b\)`.
 */
const escape = (text: string) => text.replace(/[\\()]/g, '\\$&');
