/**
 * Calls `visit` with every trimmed line and its number from 1, and answers how many there were.
 * The files are large: no list of their lines is made.
 */
export function eachLine(text: string, visit: (line: string, number: number) => void): number {
  let number = 0;
  let start = 0;
  while (start <= text.length) {
    const lineFeed = text.indexOf('\n', start);
    const end = lineFeed < 0 ? text.length : lineFeed;
    number += 1;
    visit(text.slice(start, end).trim(), number);
    start = end + 1;
  }
  return number;
}
