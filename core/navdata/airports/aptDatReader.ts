import { closeSync, openSync, readSync } from 'node:fs';
import { decodeText } from '@core/files/decodeText';

/** Where an airport's part of an `apt.dat` file begins and ends, in bytes. */
export interface AptDatRange {
  start: number;
  end: number;
}

/** What the part says of the airport as a whole. */
export interface AptDatBlock extends AptDatRange {
  header: string;
  /** The rows of runways, stands and metadata. */
  rows: string[];
  /** Why the simulator does not take the airport: the file ends inside it, or before it. */
  fault: 'cut off' | 'behind the end' | null;
}

const CHUNK_BYTES = 4 * 1024 * 1024;
const LINE_FEED = 0x0a;
const CARRIAGE_RETURN = 0x0d;
const TAB = 0x09;
const SPACE = 0x20;
const DIGIT_ZERO = 0x30;
const DIGIT_ONE = 0x31;
const DIGIT_NINE = 0x39;

const BYTE_ORDER_MARK = Buffer.from([0xef, 0xbb, 0xbf]);

const HEADER_CODES = [1, 16, 17];
const SUMMARY_CODES = [100, 101, 102, 1301, 1302];

/**
 * Goes through a file of hundreds of megabytes airport by airport. Lines are told apart by their
 * bytes, and only those that matter become texts.
 */
export function* readAptDat(path: string): Generator<AptDatBlock> {
  let open: Omit<AptDatBlock, 'end' | 'fault'> | null = null;
  let chunkStart = 0;
  let hasEnded = false;
  for (const chunk of readWholeLines(path)) {
    const mark = chunkStart === 0 && chunk.subarray(0, 3).equals(BYTE_ORDER_MARK) ? 3 : 0;
    for (let at = findRow(chunk, mark); at < chunk.length; ) {
      const lineEnd = findLineEnd(chunk, at);
      const row = decodeText(chunk.subarray(at, lineEnd)).trimEnd();
      const isEnd = row === '99';
      if (isEnd || HEADER_CODES.includes(rowCode(chunk, at))) {
        const start = chunkStart + at;
        if (open) yield { ...open, end: start, fault: hasEnded ? 'behind the end' : null };
        hasEnded ||= isEnd;
        open = isEnd ? null : { start, header: row, rows: [] };
      } else {
        open?.rows.push(row);
      }
      at = findRow(chunk, lineEnd + 1);
    }
    chunkStart += chunk.length;
  }
  if (open) yield { ...open, end: chunkStart, fault: hasEnded ? 'behind the end' : 'cut off' };
}

/** Reads the parts of airports as texts, in which line feeds alone separate the rows. */
export function createAptDatTexts() {
  let path: string | null = null;
  let file = -1;

  function close(): void {
    if (path !== null) closeSync(file);
    path = null;
  }

  return {
    close,
    read(fromPath: string, { start, end }: AptDatRange): string {
      // Airports of one file come one after the other.
      if (fromPath !== path) {
        close();
        file = openSync(fromPath, 'r');
        path = fromPath;
      }
      const bytes = Buffer.allocUnsafe(end - start);
      const length = readSync(file, bytes, 0, bytes.length, start);
      const text = decodeText(bytes.subarray(0, length));
      return text.replace(/\r\n?/g, '\n').replace(/\n$/, '');
    },
  };
}

/**
 * The file in large pieces that end where a line ends. Each piece is gone when the next is read.
 */
function* readWholeLines(path: string): Generator<Buffer> {
  const buffer = Buffer.allocUnsafe(CHUNK_BYTES);
  const file = openSync(path, 'r');
  try {
    let filled = 0;
    for (;;) {
      const bytesRead = readSync(file, buffer, filled, buffer.length - filled, null);
      filled += bytesRead;
      const last = (byte: number) => (bytesRead === 0 ? -1 : buffer.lastIndexOf(byte, filled - 1));
      const lastLineFeed = Math.max(last(LINE_FEED), last(CARRIAGE_RETURN));
      // The last line may lack its line feed. So does what is no text, and may be cut anywhere.
      const end = lastLineFeed < 0 ? filled : lastLineFeed + 1;
      if (end > 0) yield buffer.subarray(0, end);
      if (bytesRead === 0) return;
      buffer.copyWithin(0, end, filled);
      filled -= end;
    }
  } finally {
    closeSync(file);
  }
}

/**
 * Where the next row begins that matters here. Among millions of others, it is searched by bytes.
 */
function findRow(bytes: Buffer, from: number): number {
  let start = skipBlanks(bytes, from);
  while (start < bytes.length && !matters(bytes, start)) {
    start = skipBlanks(bytes, findLineEnd(bytes, start) + 1);
  }
  return start;
}

function skipBlanks(bytes: Buffer, from: number): number {
  let start = from;
  while (bytes[start] === SPACE || bytes[start] === TAB) start += 1;
  return start;
}

function matters(bytes: Buffer, start: number): boolean {
  const first = bytes[start];
  if (first === DIGIT_ONE) {
    const code = rowCode(bytes, start);
    return HEADER_CODES.includes(code) || SUMMARY_CODES.includes(code);
  }
  return first === DIGIT_NINE;
}

function findLineEnd(bytes: Buffer, start: number): number {
  let end = start;
  while (end < bytes.length && bytes[end] !== LINE_FEED && bytes[end] !== CARRIAGE_RETURN) end += 1;
  return end;
}

/** The whole number that begins a line, when white space follows it; else 0. */
function rowCode(bytes: Buffer, start: number): number {
  let code = 0;
  for (let at = start; ; at += 1) {
    const byte = bytes[at] ?? LINE_FEED;
    if (byte < DIGIT_ZERO || byte > DIGIT_NINE) return byte <= SPACE ? code : 0;
    code = code * 10 + byte - DIGIT_ZERO;
  }
}
