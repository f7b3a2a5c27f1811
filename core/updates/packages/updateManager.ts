import { execFile, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { createWriteStream } from 'node:fs';
import { access, copyFile, mkdir, readFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import type { Fetch } from '@core/http/outsideFetch';
import type { Logger } from '@core/logging/logger';
// The shell's own file functions take an `.asar` for a folder, and can't remove it.
import { promises as originalFiles } from 'original-fs';
import { compareVersions } from './compareVersions';
import type { Program } from './program';
import { isSignedRelease, type Release, releaseSchema } from './release';

export interface Update extends Release {
  isDowngrade: boolean;
}

/** Where updates come from. */
export interface UpdateFeed {
  channel: string;
  /** An older release than the installed one counts as an update too. */
  allowDowngrade: boolean;
}

export type UpdateManager = ReturnType<typeof createUpdateManager>;

export interface UpdateManagerDeps {
  /** The folder of the feed. */
  address: string;
  program: Program;
  installedVersion: string;
  publicKey: string;
  /** Takes what is downloaded. */
  folder: string;
  /** The script `replaceProgramWorker`, as it was built. */
  replaceScript: string;
  /** What `holdProgram` holds while the program runs. */
  lockFile: string;
  /** What the program was started with, and is to be started again with. */
  switches: string[];
  fetch: Fetch;
  logger: Logger;
}

const REQUEST_TIMEOUT_MS = 3_600_000;

/**
 * Finds, downloads and installs the packages of one channel of the feed. A package is an archive of
 * the whole program; it counts only with the publisher's signature.
 */
export function createUpdateManager(feed: UpdateFeed, deps: UpdateManagerDeps) {
  const { address, program, installedVersion, publicKey, folder, fetch, logger } = deps;
  const packageFile = join(folder, 'package.tar.gz');
  const newProgram = join(folder, 'program');
  // Any other ending could mean something else by a `package.json` that lies above.
  const script = join(folder, 'replaceProgram.mjs');
  const failureFile = join(folder, 'failure.txt');

  async function request(path: string): Promise<Response> {
    const response = await fetch(`${address}/${path}`, {
      headers: { 'User-Agent': `Corvane/${installedVersion}` },
      signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS),
    }).catch(failConnection);
    if (!response.ok) failConnection(`HTTP ${response.status}`);
    return response;
  }

  async function readRelease(): Promise<Release> {
    const response = await request(`${feed.channel}.json`);
    try {
      return releaseSchema.parse(await response.json());
    } catch {
      throw new Error('The update feed holds no readable release');
    }
  }

  async function* receivePackage({ file, size, sha256 }: Release) {
    const { body } = await request(file);
    const hash = createHash('sha256');
    let received = 0;
    for await (const chunk of withConnectionErrors(body ?? [])) {
      received += chunk.length;
      if (received > size) break;
      hash.update(chunk);
      yield chunk;
    }
    if (received !== size || hash.digest('hex') !== sha256) {
      throw new Error('The downloaded update is damaged');
    }
  }

  async function unpackProgram(update: Release): Promise<void> {
    await mkdir(newProgram, { recursive: true });
    await pipeline(receivePackage(update), createWriteStream(packageFile));
    // Windows' own reads its arguments in an old character set, which lacks most alphabets.
    const args = ['-xzf', basename(packageFile), '-C', basename(newProgram)];
    await promisify(execFile)(tarProgram(), args, { cwd: folder, windowsHide: true });
    // One that a virus scanner still looks through goes with the next check.
    await originalFiles.rm(packageFile).catch(() => undefined);
    await access(join(newProgram, program.executable));
    await copyFile(deps.replaceScript, script);
  }

  async function removeDownload(): Promise<void> {
    await originalFiles.rm(folder, { recursive: true, force: true, maxRetries: 10 });
  }

  async function reportFailedReplacement(): Promise<void> {
    const failure = await readFile(failureFile, 'utf8').catch(() => '');
    if (failure) logger.main.warn('[AutoUpdate] The last update was not installed:', failure);
  }

  return {
    async check(): Promise<Update | null> {
      await reportFailedReplacement();
      // Whatever an earlier update has left; what put it in place may just be ending.
      await removeDownload();
      const release = await readRelease();
      const difference = compareVersions(installedVersion, release.version);
      const isDowngrade = difference > 0;
      const isWanted = difference < 0 || (isDowngrade && feed.allowDowngrade);
      return isWanted ? { ...release, isDowngrade } : null;
    },

    /** Leaves the new version ready to take the program's place, or fails. */
    async download(update: Update): Promise<void> {
      if (!isSignedRelease(feed.channel, update, publicKey)) {
        throw new Error('The update lacks its signature');
      }
      try {
        await unpackProgram(update);
      } catch (error) {
        // A disk that is full would stay so until the next try.
        await Promise.allSettled([removeDownload()]);
        throw error;
      }
    },

    /** Starts the process that waits for this one to end, and then puts the new version in its place. */
    applyAfterExit({ restarts }: { restarts: boolean }): void {
      const executable = join(newProgram, program.executable);
      const args = [script, newProgram, program.folder, program.executable, deps.lockFile];
      spawn(executable, restarts ? [...args, JSON.stringify(deps.switches)] : args, {
        cwd: folder,
        detached: true,
        stdio: ['pipe', 'ignore', 'ignore'],
        env: { ...process.env, ELECTRON_RUN_AS_NODE: '1', ELECTRON_NO_ASAR: '1' },
      })
        .on('error', (error) => logger.main.error('[AutoUpdate] The update did not start', error))
        .unref();
    },
  };
}

async function* withConnectionErrors(chunks: AsyncIterable<Uint8Array> | Iterable<Uint8Array>) {
  try {
    yield* chunks;
  } catch (error) {
    failConnection(error);
  }
}

function failConnection(cause: unknown): never {
  throw new Error('The connection to the update feed failed', { cause });
}

/** Windows has its own since 2018, which must not be looked for in the current folder. */
function tarProgram(): string {
  if (process.platform !== 'win32') return 'tar';
  return join(process.env.SystemRoot ?? 'C:\\Windows', 'System32', 'tar.exe');
}
