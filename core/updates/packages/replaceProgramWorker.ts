import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { cp, mkdir, readdir, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { setTimeout as sleep } from 'node:timers/promises';

/**
 * Puts a new version in the program's place once the program has ended. It runs in a process of its
 * own, on the new version's executable and from a copy of this file, because Windows lets nobody
 * replace files in use. So it loads nothing but Node's own modules.
 */
const [newProgram = '', folder = '', executable = '', lockFile = '', restartWith = ''] =
  process.argv.slice(2);
const incoming = join(folder, '.new');
const OUTGOING = '.old-';
/** Of its own each time: an earlier one may keep what could not be put back. */
const outgoing = join(folder, `${OUTGOING}${Date.now()}`);
const RETRY_MS = 250;
const MOST_RETRIES = 40;

await programEnd();
try {
  await copyNewProgram();
  const lock = lockProgram();
  await replaceEntries(await readdir(incoming)).finally(() => lock.close());
} catch (error) {
  await writeFile(join(import.meta.dirname, 'failure.txt'), String(error));
}
if (restartWith) restart(JSON.parse(restartWith));
await removeFolder(incoming);

/** The program holds the other end of the standard input, which closes with it. */
async function programEnd(): Promise<void> {
  process.stdin.resume();
  await once(process.stdin, 'end');
}

/** Beside the files that it replaces, so that nothing is left to do then but to rename. */
async function copyNewProgram(): Promise<void> {
  await removeFolder(incoming);
  await cp(newProgram, incoming, { recursive: true, verbatimSymlinks: true });
}

/** Fails when the program was started again meanwhile. One that starts from now on waits. */
function lockProgram(): DatabaseSync {
  const lock = new DatabaseSync(lockFile);
  lock.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE');
  return lock;
}

/**
 * Touches only what the new version brings: there may be files of the pilot's beside it. The old
 * version goes once the new one stands whole, or stays whole itself.
 */
async function replaceEntries(names: string[]): Promise<void> {
  const begun: string[] = [];
  await mkdir(outgoing);
  try {
    for (const name of names) {
      begun.push(name);
      if (existsSync(join(folder, name))) await move(join(folder, name), join(outgoing, name));
      await move(join(incoming, name), join(folder, name));
    }
  } catch (error) {
    await restoreEntries(begun, error);
  }
  for (const name of await readdir(folder)) {
    if (name.startsWith(OUTGOING)) await removeFolder(join(folder, name));
  }
}

/** What can't be put back keeps no other entry from it, and is kept. */
async function restoreEntries(names: string[], cause: unknown): Promise<never> {
  const problems = [cause];
  for (const name of names) {
    try {
      await restore(name);
    } catch (error) {
      problems.push(error);
    }
  }
  if (problems.length === 1) await removeFolder(outgoing);
  throw problems.length === 1 ? cause : new Error(problems.map(String).join('; '));
}

async function restore(name: string): Promise<void> {
  const isReplaced = !existsSync(join(incoming, name));
  if (isReplaced) await move(join(folder, name), join(incoming, name));
  const [kept, place] = [join(outgoing, name), join(folder, name)];
  if (!existsSync(kept)) return;
  // What is in use can't be moved, but copied.
  await move(kept, place).catch(() => cp(kept, place, { recursive: true, verbatimSymlinks: true }));
}

/** The program's helper processes end a moment after it, and hold some of its files until then. */
async function move(from: string, to: string): Promise<void> {
  for (let retries = 0; ; retries++) {
    try {
      return await rename(from, to);
    } catch (error) {
      if (retries === MOST_RETRIES) throw error;
      await sleep(RETRY_MS);
    }
  }
}

/** The next update removes what is still in use. */
async function removeFolder(path: string): Promise<void> {
  await rm(path, { recursive: true, force: true, maxRetries: 10 }).catch(() => undefined);
}

function restart(args: string[]): void {
  const { ELECTRON_RUN_AS_NODE: _node, ELECTRON_NO_ASAR: _asar, ...env } = process.env;
  const options = { cwd: folder, detached: true, stdio: 'ignore', env } as const;
  spawn(join(folder, executable), args, options).unref();
}
