/**
 * Builds a one-page PDF by hand. line, frame and text return drawing operators as strings, which
 * pdfFile joins into the page's content; their coordinates are points from the lower left corner.
 */
const PAGE = { width: 387.36, height: 594 };

/** A PDF of one page. `place` says where on earth it lies. */
export function pdfFile(drawing: string[], place = ''): string {
  const content = drawing.join('\n');
  // An object's number is its place in this list plus 1, and references such as 6 0 R are written
  // out, so a new object belongs at the end.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents 6 0 R /Resources << /Font << /F1 4 0 R /F2 5 0 R >> >> ${place} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
  ];
  let file = '%PDF-1.7\n';
  // Offsets must be bytes but are counted in characters, so the drawing has to be plain ASCII. The
  // first object starts after the 9 characters of the header and gets 0000000009.
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}

export type Point = [x: number, y: number];

const figures = (points: Point[]) => points.flat().map((figure) => figure.toFixed(2));

export function line(width: number, ...points: Point[]): string {
  // The first point is moved to and the others are drawn to: line(1, [0, 0], [10, 5]) gives "1 w
  // 0.00 0.00 m 10.00 5.00 l S".
  const [x, y, ...rest] = figures(points);
  const steps = Array.from({ length: rest.length / 2 }, (_, step) => {
    return `${rest[2 * step]} ${rest[2 * step + 1]} l`;
  });
  return `${width} w ${x} ${y} m ${steps.join(' ')} S`;
}

export const frame = (width: number, [x, y]: Point, across: number, up: number): string =>
  `${width} w ${x} ${y} ${across} ${up} re S`;

/**
 * Brackets delimit a string in PDF, so "(GPS)" is written as "\(GPS\)". The font must be F1 or F2,
 * the two that the page declares.
 */
export const text = ([x, y]: Point, size: number, content: string, font = 'F1'): string =>
  `BT /${font} ${size} Tf ${x.toFixed(2)} ${y.toFixed(2)} Td (${content.replace(/[()\\]/g, '\\$&')}) Tj ET`;
