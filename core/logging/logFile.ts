import {
  appendFileSync,
  closeSync,
  fstatSync,
  mkdirSync,
  openSync,
  readSync,
  statSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';

const MAX_FILE_BYTES = 1_048_576;
const KEPT_BYTES = MAX_FILE_BYTES / 2;
/** In any encoding shorter than what a trim frees. */
const MAX_LINE_LENGTH = 100_000;
const TAIL_BYTES = 65_536;

export function getLogFilePath(userDataFolder: string): string {
  return join(userDataFolder, 'corvane.log');
}

/** Appends a line; the file never grows beyond its cap, the oldest lines go first. */
export function appendToLogFile(path: string, line: string): void {
  const text = `${line.slice(0, MAX_LINE_LENGTH)}\n`;
  try {
    const size = statSync(path, { throwIfNoEntry: false })?.size;
    if (size === undefined) mkdirSync(dirname(path), { recursive: true });
    else if (size + Buffer.byteLength(text) > MAX_FILE_BYTES) {
      writeFileSync(path, readLogTail(path, KEPT_BYTES) ?? '');
    }
    appendFileSync(path, text);
  } catch {
    // A full disk must not fail whoever logs; the console has the line.
  }
}

/** Empties the log for a new session. */
export function clearLogAtStart(path: string): void {
  try {
    truncateSync(path);
  } catch {
    // There is no log yet, or it stays as it is.
  }
}

/** The newest whole lines of the log. */
export function readLogTail(path: string, maxBytes = TAIL_BYTES): string | null {
  try {
    const file = openSync(path, 'r');
    try {
      const { size } = fstatSync(file);
      const bytes = Buffer.alloc(Math.min(size, maxBytes));
      readSync(file, bytes, 0, bytes.length, size - bytes.length);
      const text = bytes.toString('utf8');
      return (size > maxBytes ? text.slice(text.indexOf('\n') + 1) : text) || null;
    } finally {
      closeSync(file);
    }
  } catch {
    return null;
  }
}
