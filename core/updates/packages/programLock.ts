import { DatabaseSync } from 'node:sqlite';

/** What keeps the lock for as long as the program runs. */
let heldLock: DatabaseSync | null = null;

/**
 * Keeps updates from replacing the program while it runs. False when one was just doing that: this
 * waits until it is done, and the files are others now than those that the program began with. The lock
 * is that of an open database, which the system frees however the program ends.
 */
export function holdProgram(lockFile: string): boolean {
  heldLock = new DatabaseSync(lockFile);
  const lock = 'PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE';
  try {
    heldLock.exec(lock);
    return true;
  } catch {
    heldLock.exec('PRAGMA busy_timeout = 60000');
    heldLock.exec(lock);
    return false;
  }
}
