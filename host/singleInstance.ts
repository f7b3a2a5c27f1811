import { randomUUID } from 'node:crypto';
import {
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  watch,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

interface Start {
  argv: string[];
  workingDirectory: string;
}

/** What keeps the lock for as long as the process lives. */
let heldLock: DatabaseSync | null = null;

/**
 * Makes this process the only one with the folder, or leaves its command line to the one that is.
 * Everything is done when this returns, since a later start may end at once. The lock is that of an
 * open database: the system frees it however the process ends.
 */
export function takeInstanceLock(folder: string): boolean {
  if (heldLock) return true;
  mkdirSync(handOverFolder(folder), { recursive: true });
  const lock = new DatabaseSync(join(folder, 'instance-lock'));
  try {
    lock.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE');
  } catch (error) {
    if (!(error instanceof Error && error.message.includes('locked'))) throw error;
    lock.close();
    handOver(folder, { argv: process.argv, workingDirectory: process.cwd() });
    return false;
  }
  heldLock = lock;
  takeStarts(folder); // Left from a process that ended before it could look.
  return true;
}

export function releaseInstanceLock(): void {
  heldLock?.close();
  heldLock = null;
}

/** Tells of each later start, from now on and since the lock was taken. */
export function watchStarts(folder: string, onStart: (start: Start) => void): void {
  const tellStarts = () => takeStarts(folder).forEach(onStart);
  watch(handOverFolder(folder), { persistent: false }, tellStarts);
  tellStarts();
}

function handOverFolder(folder: string): string {
  return join(folder, 'later-starts');
}

/** Written under another name first, so that it is read whole. */
function handOver(folder: string, start: Start): void {
  const file = join(handOverFolder(folder), randomUUID());
  writeFileSync(file, JSON.stringify(start));
  renameSync(file, `${file}.json`);
}

function takeStarts(folder: string): Start[] {
  return readdirSync(handOverFolder(folder))
    .filter((name) => name.endsWith('.json'))
    .map((name) => {
      const file = join(handOverFolder(folder), name);
      const start = JSON.parse(readFileSync(file, 'utf8'));
      rmSync(file);
      return start;
    });
}
