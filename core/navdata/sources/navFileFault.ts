import {
  closeSync,
  existsSync,
  fstatSync,
  openSync,
  readSync,
  type Stats,
  statSync,
} from 'node:fs';
import type { NavFileFault } from '@common/nav/sources';

/** For errors and the log; pages have texts of their own. */
const FAULTS: Record<NavFileFault, string> = {
  missing: 'the file is missing',
  unreadable: 'the file can not be read',
  noNavData: 'the file holds no navigation data',
  oldFormat: 'the file has the format of an older X-Plane',
  cutOff: 'the file has no end: it is cut off',
};

const HEAD_BYTES = 512;
const TAIL_BYTES = 64;
/** The formats of X-Plane 10 have lower numbers, and other fields in the same places. */
const FIRST_VERSION = 1000;

/** Files whose damage only showed when they were read, with their states from before that. */
const damagedFiles = new Map<string, string>();

/** Has a file count as unreadable until its state is another. */
export function noteDamagedFile(path: string, state: string): void {
  damagedFiles.set(path, state);
}

/** Also another one for a mended file that an archive gives the same time. */
export const fileState = ({ mtimeMs, ctimeMs, size }: Stats) => [mtimeMs, ctimeMs, size].join(' ');

export const describeNavFileFault = (fault: NavFileFault): string => FAULTS[fault];

/** Looks at the version and the end line alone, so that it costs nothing to ask. */
export function findNavFileFault(path: string): NavFileFault | null {
  if (!existsSync(path)) return 'missing';
  const damagedState = damagedFiles.get(path);
  if (damagedState && damagedState === fileState(statSync(path))) return 'unreadable';
  const [head, tail] = readEnds(path) ?? [];
  if (head === undefined || tail === undefined) return 'unreadable';
  const version = /^\W*[IA]\s+(\d+)\s+version/i.exec(head)?.[1];
  if (!version) return 'noNavData';
  if (Number(version) < FIRST_VERSION) return 'oldFormat';
  return /(^|\s)99\s*$/.test(tail) ? null : 'cutOff';
}

/** The pilot's own files need not exist, and many are written by hand, without an end line. */
export function findUserFileFault(path: string): NavFileFault | null {
  const fault = findNavFileFault(path);
  return fault === 'missing' || fault === 'cutOff' ? null : fault;
}

function readEnds(path: string): [head: string, tail: string] | null {
  let file: number | null = null;
  try {
    file = openSync(path, 'r');
    const read = (length: number, from: number) => {
      const buffer = Buffer.alloc(length);
      return buffer.toString('latin1', 0, readSync(file ?? -1, buffer, 0, length, from));
    };
    return [read(HEAD_BYTES, 0), read(TAIL_BYTES, Math.max(0, fstatSync(file).size - TAIL_BYTES))];
  } catch {
    return null;
  } finally {
    if (file !== null) closeSync(file);
  }
}
