/*
 * Works out which X-Plane version a folder holds by asking several sources in turn and stopping at
 * the first whose text parses. The sources hand back plain text, and text that doesn't parse, such
 * as an empty string, simply moves the search on to the next one. The Steam flag comes from the
 * folder rather than from the version text, so it is added only at the end.
 */
import { type ExecFileOptions, execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { XPlaneVersion } from '@common/xplane/installation';
import type { Logger } from '@core/logging/logger';
import { readFileHeadSync } from '../sources/fileHead';
import { findXPlaneExecutable, isSteamInstall } from './simulatorProgram';

const LOG_HEAD_BYTES = 512;
const PROGRAM_TIMEOUT_MS = 5000;
const PLIST_TIMEOUT_MS = 3000;

const CHANNELS = { r: 'release', b: 'beta', ec: 'ec' } as const;

/**
 * In "12.2.0-b3-0a1f9c" the channel is b, the build 3 and the commit 0a1f9c. The channel group is
 * tried first, so "-b3" alone is a beta build and not a commit, though it is valid hex too.
 */
const VERSION =
  /^(?<major>\d+)\.(?<minor>\d+)\.(?<patch>\d+)(?:-(?<channel>r|b|ec)(?<build>\d+))?(?:-(?<commit>[0-9a-f]+))?$/;

/** Reads a version such as "12.2.0-b3-0a1f9c"; null for any other text. */
export function parseXPlaneVersion(text: string): Omit<XPlaneVersion, 'isSteam'> | null {
  const raw = text.trim();
  const parts = VERSION.exec(raw)?.groups;
  if (!parts) return null;
  // A bare "12.1.4" still parses, with channel 'unknown', build 0 and an empty commit.
  return {
    raw,
    major: Number(parts.major),
    minor: Number(parts.minor),
    patch: Number(parts.patch),
    channel: CHANNELS[parts.channel as keyof typeof CHANNELS] ?? 'unknown',
    channelBuild: Number(parts.build ?? 0),
    commit: parts.commit ?? '',
  };
}

interface DetectionDeps {
  logger: Logger;
  platform?: NodeJS.Platform;
}

/** The installed version, from the first source that tells it. */
export async function detectXPlaneVersion(
  folder: string,
  { logger, platform = process.platform }: DetectionDeps,
): Promise<XPlaneVersion | null> {
  const isSteam = isSteamInstall(folder);
  // On Windows, Steam's copy would start the simulator instead of answering.
  const canAskProgram = !(isSteam && platform === 'win32');
  // The order is the priority. Only functions are listed here, so a later source is not touched
  // once an earlier one has answered.
  const sources = [
    ...(canAskProgram ? [{ name: '--version', read: runVersionCommand }] : []),
    { name: 'Log.txt', read: readLogTxtVersion },
    ...(platform === 'darwin' ? [{ name: 'Info.plist', read: readInfoPlistVersion }] : []),
  ];
  for (const { name, read } of sources) {
    const version = parseXPlaneVersion(await read(folder, platform));
    if (version) {
      logger.data.info(`X-Plane version detected via ${name}: ${version.raw}`);
      return { ...version, isSteam };
    }
  }
  logger.data.warn('Could not detect X-Plane version from any source');
  return null;
}

async function runVersionCommand(folder: string, platform: NodeJS.Platform): Promise<string> {
  const program = findXPlaneExecutable(folder, platform);
  if (!program) return '';
  // Off macOS the spread of `false` adds nothing, and the environment is passed on as it is.
  const output = await outputOf(program, ['--version'], {
    cwd: folder,
    env: { ...process.env, ...(platform === 'darwin' && { DYLD_LIBRARY_PATH: folder }) },
    timeout: PROGRAM_TIMEOUT_MS,
  });
  // The version pattern is anchored at the start, so a leading "X-Plane " would make it fail.
  return output.trim().replace(/^X-Plane\s+/i, '');
}

function readLogTxtVersion(folder: string): string {
  const [firstLine = ''] = readFileHeadSync(join(folder, 'Log.txt'), LOG_HEAD_BYTES).split('\n');
  // The capture stops at a space or an opening bracket: "X-Plane 12.1.4-r3-abc123 (" gives
  // "12.1.4-r3-abc123".
  return /X-Plane\s+(\d+\.\d+\.\d+(?:-[^\s(]+)?)/.exec(firstLine)?.[1] ?? '';
}

async function readInfoPlistVersion(folder: string): Promise<string> {
  const plist = join(folder, 'X-Plane.app/Contents/Info.plist');
  if (!existsSync(plist)) return '';
  return outputOf('defaults', ['read', plist, 'CFBundleShortVersionString'], {
    timeout: PLIST_TIMEOUT_MS,
  });
}

/** What a program prints; empty when it can't be run, fails or takes too long. */
async function outputOf(
  program: string,
  args: string[],
  options: ExecFileOptions,
): Promise<string> {
  try {
    const run = promisify(execFile);
    const { stdout } = await run(program, args, {
      ...options,
      encoding: 'utf8',
      windowsHide: true,
    });
    return stdout;
  } catch {
    // A rejection here would end the loop in `detectXPlaneVersion` before the remaining sources
    // had their turn.
    return '';
  }
}
