import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { cp, mkdir, readdir, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

/**
 * Puts a new version in the program's place once the program has ended. It runs in a process of its
 * own, on the new version's executable and from a copy of this file, because Windows lets nobody
 * replace files in use. So it loads nothing but Node's own modules.
 */
const [newProgram = '', folder = '', executable = '', restarts] = process.argv.slice(2);
const incoming = join(folder, '.new');
const outgoing = join(folder, '.old');
const RETRY_MS = 250;
const MOST_RETRIES = 40;

await programEnd();
try {
  await copyNewProgram();
  await replaceEntries(await readdir(incoming));
} catch (error) {
  await writeFile(join(import.meta.dirname, 'failure.txt'), String(error));
}
if (restarts) restart();
await removeTemporaryFolders();

/** Beside the files that it replaces, so that nothing is left to do then but to rename. */
async function copyNewProgram(): Promise<void> {
  await removeTemporaryFolders();
  await mkdir(outgoing);
  await cp(newProgram, incoming, { recursive: true, verbatimSymlinks: true });
}

async function removeTemporaryFolders(): Promise<void> {
  for (const path of [incoming, outgoing]) await rm(path, { recursive: true, force: true });
}

/** The program holds the other end of the standard input, which closes with it. */
async function programEnd(): Promise<void> {
  process.stdin.resume();
  await once(process.stdin, 'end');
}

/** Touches only what the new version brings: there may be files of the pilot's beside it. */
async function replaceEntries(names: string[]): Promise<void> {
  const replaced: string[] = [];
  try {
    for (const name of names) {
      if (existsSync(join(folder, name))) await move(join(folder, name), join(outgoing, name));
      replaced.push(name);
      await move(join(incoming, name), join(folder, name));
    }
  } catch (error) {
    for (const name of replaced) await restore(name);
    throw error;
  }
}

async function restore(name: string): Promise<void> {
  await rm(join(folder, name), { recursive: true, force: true });
  if (existsSync(join(outgoing, name))) await move(join(outgoing, name), join(folder, name));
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

function restart(): void {
  const { ELECTRON_RUN_AS_NODE: _node, ELECTRON_NO_ASAR: _asar, ...env } = process.env;
  spawn(join(folder, executable), { cwd: folder, detached: true, stdio: 'ignore', env }).unref();
}
