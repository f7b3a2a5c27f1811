import { closeSync, openSync, readSync } from 'node:fs';
import { onceForFile } from '@core/addons/dsf/onceForFile';

/** Byte order of the machine that wrote the file: the whole first line. */
const FIRST_LINES = ['I', 'A'];
const FIRST_LINE_BYTES = 16;
const CHUNK_BYTES = 256 * 1024;
/** Used again and again: a new one costs more time than what is read into it. */
const buffer = Buffer.allocUnsafe(CHUNK_BYTES);

const NEWLINE = 0x0a;
const SPACE = 0x20;
/** The first two bytes of the rows below. Nearly all others draw the airports, and are passed over. */
const ROW_STARTS = ['1 ', '1\t', '16', '17', '13', '99'];
const isRowStart = new Uint8Array(0x10000);
for (const start of ROW_STARTS) isRowStart[Buffer.from(start).readUInt16LE()] = 1;
const AIRPORT_ROWS = ['1', '16', '17'];
const DETAIL_ROW = '1302';
const LAST_ROW = '99';

/**
 * The codes of the airports in an `apt.dat`, in capitals: the ICAO code where one is told. Null for a
 * file that is none, or can't be read.
 */
export const readAptDatAirports = (path: string): Promise<string[] | null> =>
  readAirports(path).catch(() => null);

const readAirports = onceForFile(async (path) => {
  const file = openSync(path, 'r');
  try {
    return scanAirports(file);
  } finally {
    closeSync(file);
  }
});

function scanAirports(file: number): string[] | null {
  const codes: string[] = [];
  /** Bytes at the buffer's beginning of a row that is not whole yet. */
  let begun = 0;
  for (let isFirst = true; ; isFirst = false) {
    const bytesRead = readSync(file, buffer, begun, buffer.length - begun, null);
    const bytes = buffer.subarray(0, begun + bytesRead);
    if (isFirst && !isAptDat(bytes)) return null;
    const linesEnd = bytesRead === 0 ? bytes.length : bytes.lastIndexOf(NEWLINE) + 1;
    const isDone = addAirports(codes, bytes.subarray(0, linesEnd));
    if (isDone || bytesRead === 0) return [...new Set(codes)];
    begun = bytes.copy(buffer, 0, linesEnd);
  }
}

function isAptDat(bytes: Buffer): boolean {
  const [firstLine = ''] = bytes.toString('utf8', 0, FIRST_LINE_BYTES).split(/\r?\n/, 1);
  return FIRST_LINES.includes(firstLine.trim());
}

/** Answers whether the lines hold the end of the airports. */
function addAirports(codes: string[], lines: Buffer): boolean {
  let at = 0;
  while (at < lines.length) {
    while (lines[at] === SPACE) at++;
    const newline = lines.indexOf(NEWLINE, at);
    const end = newline < 0 ? lines.length : newline;
    if (isRowStart[(lines[at] ?? 0) | ((lines[at + 1] ?? 0) << 8)]) {
      const [row = '', second, third, , fifth] = lines
        .toString('utf8', at, end)
        .trim()
        .split(/\s+/, 5);
      if (row === LAST_ROW) return true;
      if (AIRPORT_ROWS.includes(row) && fifth) codes.push(fifth.toUpperCase());
      if (row === DETAIL_ROW && second === 'icao_code' && third && codes.length > 0) {
        codes[codes.length - 1] = third.toUpperCase();
      }
    }
    at = end + 1;
  }
  return false;
}
