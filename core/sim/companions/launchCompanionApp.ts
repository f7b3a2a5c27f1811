/*
 * Checks that the program and its working folder exist, then takes one of three ways to start it:
 * a PowerShell script on Windows, `open` for a macOS application folder, and a detached spawn for
 * the rest. The spawn is also the fallback on Windows, used when PowerShell is absent or fails
 * before it can answer for the program. Refusals come back as results with a code that callers can
 * tell apart, and are logged as warnings.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { stat } from 'node:fs/promises';
import { win32 } from 'node:path';
import { text } from 'node:stream/consumers';
import type { CompanionLaunchRequest, CompanionLaunchResult } from '@common/sim/companionApps';
import { errorText, toError } from '@common/text/errors';
import type { LogLevels } from '@core/logging/logger';
import { startDetached } from '../startDetached';
import {
  buildStartProcessScript,
  encodePowerShellScript,
  POWERSHELL_FLAGS,
  powerShellPath,
  splitCommandArguments,
} from './commandLine';

/**
 * Taken from the result type itself, so a code that is misspelt in the tables below does not
 * compile.
 */
type FailureCode = Extract<CompanionLaunchResult, { success: false }>['code'];

interface CompanionLaunchDeps {
  log: Pick<LogLevels, 'info' | 'warn'>;
  platform: NodeJS.Platform;
  powerShell?: string;
  /** Opens programs on macOS. */
  opener?: string;
  /**
   * Limits the wait for PowerShell alone; the other two ways set no limit here.
   */
  timeoutMs?: number;
}

/** Windows may ask the pilot for a permission first. */
const TIMEOUT_MS = 120_000;

/**
 * Keyed by the number that the PowerShell script reports. One that is missing here ends as
 * SPAWN_FAILED.
 */
const WINDOWS_CODES: Record<number, FailureCode> = {
  2: 'FILE_MISSING',
  3: 'FILE_MISSING',
  5: 'ACCESS_DENIED',
  // The pilot closed the permission prompt.
  1223: 'CANCELLED',
};
/**
 * Keyed by the `code` that Node puts on a system error, for programs spawned without PowerShell.
 */
const SYSTEM_CODES: Record<string, FailureCode> = {
  ENOENT: 'FILE_MISSING',
  EACCES: 'ACCESS_DENIED',
  EPERM: 'ACCESS_DENIED',
};

const failure = (code: FailureCode, error: string): CompanionLaunchResult => ({
  success: false,
  code,
  error,
});

/** Starts a program that the pilot uses beside X-Plane, and leaves it to itself. */
export async function launchCompanionApp(
  request: CompanionLaunchRequest,
  deps: CompanionLaunchDeps,
): Promise<CompanionLaunchResult> {
  const { exePath, cwd } = request;
  const { log, platform, powerShell = powerShellPath() } = deps;
  // Most programs of macOS are folders.
  const isMacApp = platform === 'darwin' && (await isExistingFolder(exePath));
  // A macOS folder has already passed the check above. Elsewhere a folder counts as missing, since
  // `isFile` is false for it.
  if (!isMacApp && !(await isExistingFile(exePath))) {
    log.warn(`companionApps refused launch: no file at ${exePath}`);
    return failure('FILE_MISSING', `No file at ${exePath}`);
  }
  // The system itself would say that the program is missing.
  if (cwd?.trim() && !(await isExistingFolder(cwd.trim()))) {
    log.warn(`companionApps refused launch: no folder at ${cwd}`);
    return failure('FOLDER_NOT_FOUND', `No folder at ${cwd}`);
  }
  if (platform === 'win32') {
    if (await isExistingFile(powerShell)) {
      // Null alone leads on to the direct spawn. A refusal or a timeout is returned as it is, so
      // that a program is not tried a second time after the pilot said no or while Windows may
      // still be starting it.
      const result = await launchViaPowerShell(powerShell, request, deps);
      if (result) return result;
    } else log.warn(`companionApps: no PowerShell at ${powerShell}, spawning directly`);
  }
  // A plain executable on macOS is no folder, so it is spawned directly like those of other
  // systems.
  return isMacApp ? openMacApp(request, deps) : launchDirectly(request, deps);
}

/**
 * A path that `stat` can't reach for whatever reason, a lack of rights included, counts as absent.
 */
const isExistingFile = (path: string): Promise<boolean> =>
  stat(path).then(
    (found) => found.isFile(),
    () => false,
  );

const isExistingFolder = (path: string): Promise<boolean> =>
  stat(path).then(
    (found) => found.isDirectory(),
    () => false,
  );

/** Null where something keeps PowerShell itself from its work, such as a virus scanner or a policy. */
async function launchViaPowerShell(
  powerShell: string,
  { exePath, args, cwd }: CompanionLaunchRequest,
  { log, timeoutMs = TIMEOUT_MS }: CompanionLaunchDeps,
): Promise<CompanionLaunchResult | null> {
  // Without a folder of its own the program starts where it lies: C:\Tools\map.exe gets C:\Tools.
  // The win32 variant splits at backslashes whatever system this runs on.
  const folder = cwd?.trim() || win32.dirname(exePath);
  const script = buildStartProcessScript(exePath, splitCommandArguments(args), folder);
  const timeout = AbortSignal.timeout(timeoutMs);
  try {
    // The signal ends PowerShell when the time is up, which makes the wait below reject. Standard
    // error is the one stream kept, as the script reports failures there.
    const shell = spawn(
      powerShell,
      [...POWERSHELL_FLAGS, '-EncodedCommand', encodePowerShellScript(script)],
      { stdio: ['ignore', 'ignore', 'pipe'], windowsHide: true, signal: timeout },
    );
    // Reading starts before the exit, so that a long message can't fill the pipe and block
    // PowerShell. The catch is needed because destroying the stream after a success makes this
    // reading reject with nobody waiting for it.
    const output = text(shell.stderr).catch(() => '');
    const [status] = await once(shell, 'exit');
    if (status === 0) {
      // The started program may have taken it over, and would hold it open.
      shell.stderr.destroy();
      log.info(`companionApps started: ${exePath}`);
      return { success: true };
    }
    const refusal = (await output).trim();
    // What our script writes begins with a number. Anything else comes from PowerShell itself.
    if (!/^-?\d/.test(refusal)) throw new Error(refusal || `PowerShell ended with ${status}`);
    // A refusal of "5 Access is denied" gives ACCESS_DENIED here, and the pilot is shown the text
    // without its number.
    const code = companionErrorCode(refusal);
    log.warn(`companionApps: Windows refused ${exePath} (${code}): ${refusal}`);
    return failure(code, refusal.replace(/^-?\d+\s*/, ''));
  } catch (error) {
    // Asked of the signal and not of the error, since an abort reaches this place as an ordinary
    // rejection.
    if (timeout.aborted) {
      log.warn(`companionApps: Windows did not start ${exePath} within ${timeoutMs} ms`);
      return failure('TIMED_OUT', `No answer within ${timeoutMs} ms`);
    }
    log.warn(`companionApps: PowerShell failed, spawning directly: ${errorText(error)}`);
    return null;
  }
}

/** From what the script writes: Windows' number for the failure, and a message. */
function companionErrorCode(output: string): FailureCode {
  // The first word is the number: "1223 text" gives 1223 and so CANCELLED.
  const [number] = output.trim().split(/\s/);
  return WINDOWS_CODES[Number(number)] ?? 'SPAWN_FAILED';
}

async function openMacApp(
  { exePath, args }: CompanionLaunchRequest,
  { log, opener = '/usr/bin/open' }: CompanionLaunchDeps,
): Promise<CompanionLaunchResult> {
  const words = splitCommandArguments(args);
  const opening = spawn(
    opener,
    ['-a', exePath, ...(words.length > 0 ? ['--args', ...words] : [])],
    { stdio: ['ignore', 'ignore', 'pipe'] },
  );
  try {
    // Both waits begin at once, so neither the exit nor an early error is missed. A spawn that
    // fails emits `error`, which rejects `once` and leads to the catch.
    const [refusal, [status]] = await Promise.all([text(opening.stderr), once(opening, 'exit')]);
    if (status !== 0) throw new Error(refusal.trim() || `open ended with ${status}`);
    log.info(`companionApps opened: ${exePath}`);
    return { success: true };
  } catch (error) {
    log.warn(`companionApps: macOS did not open ${exePath}: ${errorText(error)}`);
    return failure('SPAWN_FAILED', errorText(error));
  }
}

async function launchDirectly(
  { exePath, args, cwd }: CompanionLaunchRequest,
  { log, platform }: CompanionLaunchDeps,
): Promise<CompanionLaunchResult> {
  try {
    // Outside Windows an empty folder leaves `false` here, and no `cwd` is handed on.
    const folder = cwd?.trim() || (platform === 'win32' && win32.dirname(exePath));
    await startDetached(exePath, splitCommandArguments(args), folder ? { cwd: folder } : {});
    log.info(`companionApps spawned: ${exePath}`);
    return { success: true };
  } catch (thrown) {
    const error = toError(thrown);
    // An error without a code gives an empty key, which the table does not have, and so
    // SPAWN_FAILED.
    const systemCode = 'code' in error ? String(error.code) : '';
    const code = SYSTEM_CODES[systemCode] ?? 'SPAWN_FAILED';
    log.warn(`companionApps spawn refused (${code}): ${error.message}`);
    return failure(code, error.message);
  }
}
