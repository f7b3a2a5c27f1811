/*
 * Starts X-Plane with a prepared flight and reports how that went. `startCold` checks the flight,
 * refuses if X-Plane is running already, writes the flight to a file and builds the arguments that
 * point to it. The launch then goes through a Steam link or straight to the program. A direct
 * launch is watched for its first moments, since a program that ends at once may have failed or
 * may only have handed over to another. Failures come back as a result with a code.
 */
import type { ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import type { CliFlags } from '@common/app/cliFlags';
import { type FlightInit, validateFlightInit } from '@common/sim/flightInit';
import type { LaunchResult } from '@common/sim/launcher';
import { errorCodeOf, errorText, toError } from '@common/text/errors';
import { replaceFile } from '@core/files/replaceFile';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { Logger } from '@core/logging/logger';
import { findXPlaneExecutable, isSteamInstall } from '@core/navdata/installations/simulatorProgram';
import { startDetached } from '../startDetached';
import type { XPlaneService } from '../xplaneService';
import { buildLaunchArguments, mergeEnvironment } from './launchArguments';
import { findPortHolder } from './portHolder';
import { classifySpawnError, isElevated } from './spawnFailure';
import { STEAM_LINK_OPENERS, steamAppIdFor, steamLink } from './steamLink';

/**
 * What a start needs from around it. The platform is passed in rather than read from the process,
 * so each platform's way can be taken on any system.
 */
export interface ColdStartDeps {
  xplaneService: Pick<XPlaneService, 'getPort' | 'isPortNew' | 'isTooOld' | 'expectXPlane'>;
  isProcessRunning: () => Promise<boolean>;
  cliFlags: Pick<CliFlags, 'xpArgs'>;
  crashReporter: Pick<CrashReporter, 'withDetails'>;
  logger: Pick<Logger, 'launcher'>;
  platform: NodeJS.Platform;
  /** How long one that has ended may take to come back. */
  returnMs?: number;
}

type Environment = Record<string, string>;

const FLIGHT_FILE = 'corvane-flight.json';
/** An X-Plane that lacks something, or has a wrong argument, ends well within this time. */
const FIRST_MOMENTS_MS = 2000;
/**
 * For an installation that isn't Steam's. Both return times apply only where `returnMs` is not
 * given.
 */
const RETURN_MS = 4000;
/** Steam may have to start itself before it starts its X-Plane anew. */
const STEAM_RETURN_MS = 30_000;
/**
 * The pause between two looks for a running process.
 */
const LOOK_MS = 500;

/**
 * Starts the X-Plane of a folder with a flight. What goes wrong is answered, never thrown. The signal
 * calls the start off, which is only possible until X-Plane has begun.
 */
export async function startCold(
  xplaneFolder: string,
  wantedFlight: unknown,
  extraArgs: string[],
  environment: Environment,
  deps: ColdStartDeps,
  signal?: AbortSignal,
): Promise<LaunchResult> {
  const { xplaneService, cliFlags, platform } = deps;
  const log = deps.logger.launcher;

  let flight: FlightInit;
  try {
    // From here on only the validated flight is used, so the file gets what the check returned and
    // not the raw input.
    flight = validateFlightInit(wantedFlight);
  } catch (error) {
    return { success: false, code: 'INVALID_CONFIG', error: errorText(error) };
  }

  try {
    const port = xplaneService.getPort();
    // This comes before the flight file is written, so a refused start leaves that file alone.
    if (await deps.isProcessRunning()) return await refuseSecondStart(deps);

    const flightFile = join(flightFileFolder(xplaneFolder, platform), FLIGHT_FILE);
    // The message names the file, and the error beneath it is kept as the cause. The outer catch
    // turns it into `SPAWN_FAILED`.
    await replaceFile(flightFile, JSON.stringify(flight, null, 2)).catch((cause: unknown) => {
      throw new Error(`The flight could not be written to ${flightFile}`, { cause });
    });
    log.info(`Flight JSON written to: ${flightFile}`);
    log.info(`Flight JSON: ${JSON.stringify(flight)}`);

    const { xpArgs } = cliFlags;
    const args = buildLaunchArguments(flightFile, port, extraArgs, xpArgs);
    if (xpArgs.length > 0) log.info(`Appending ${xpArgs.length} CLI session args`);

    // The last look at the signal. Once a launch has begun, calling it off has no effect.
    if (signal?.aborted) return { success: false, code: 'SPAWN_FAILED', error: 'Called off' };
    xplaneService.expectXPlane();
    const opener = STEAM_LINK_OPENERS[platform];
    // The `await` matters: without it a rejected launch would get past the catch below and reach
    // the caller as an error. A platform without an opener starts the program itself, even in
    // Steam's folder.
    return await (opener && isSteamInstall(xplaneFolder)
      ? startThroughSteam(opener, xplaneFolder, args, environment, deps)
      : startProgram(xplaneFolder, args, environment, deps));
  } catch (error) {
    log.error('Launch failed', error);
    return { success: false, code: 'SPAWN_FAILED', error: errorText(error) };
  }
}

/**
 * Tells why a running X-Plane can't be used: it is too old, or its web API can't be reached on the
 * port. Whoever holds that port goes into the log and, if found, into the result.
 */
async function refuseSecondStart({
  xplaneService,
  logger,
  platform,
}: ColdStartDeps): Promise<LaunchResult> {
  const port = xplaneService.getPort();
  const portHolder = await findPortHolder(port, platform);
  const holder = portHolder ? `${portHolder.name} (${portHolder.pid})` : 'nobody';
  logger.launcher.warn(
    `X-Plane process is running but the renderer saw no web API; port ${port} held by ${holder}`,
  );
  const isTooOld = await xplaneService.isTooOld();
  return {
    success: false,
    code: 'ALREADY_RUNNING',
    error: isTooOld
      ? 'Corvane needs X-Plane 12.4 or newer.'
      : `X-Plane is running but its web API is not reachable on port ${port}. Restart X-Plane.`,
    port,
    isPortNew: xplaneService.isPortNew(),
    isTooOld,
    ...(portHolder && { portHolder }),
  };
}

/** On Linux X-Plane may run shut off from the system's temporary folder. */
function flightFileFolder(xplaneFolder: string, platform: NodeJS.Platform): string {
  // Without an `Output` folder Linux uses the temporary folder as well.
  const output = join(xplaneFolder, 'Output');
  return platform === 'linux' && existsSync(output) ? output : tmpdir();
}

/** What becomes of the link is Steam's affair: it gives no answer. */
async function startThroughSteam(
  opener: string,
  xplaneFolder: string,
  args: string[],
  environment: Environment,
  { logger: { launcher: log }, platform }: ColdStartDeps,
): Promise<LaunchResult> {
  const appId = steamAppIdFor(xplaneFolder);
  const link = steamLink(appId, args);
  log.info(`Launch method: Steam URL (${platform})`);
  // A link carries arguments but no environment, so the variables are only reported as left out.
  if (Object.keys(environment).length > 0) {
    log.warn('Launch environment variables are not applied through Steam');
  }
  log.info(`Steam App ID: ${appId}`);
  log.info(`Steam URL: ${link}`);
  log.info(`Exec command: ${opener} "${link}"`);
  // This waits for the opener to start, not to end, so success means only that the link was handed
  // over. If the opener can't be started, the error goes to the catch in `startCold`.
  const opening = await startDetached(opener, [link]);
  // By then the result has been returned, so a failure can only be logged. An opener ended by a
  // signal has the code null and is logged too.
  opening.once('exit', (code) => {
    if (code === 0) return;
    log.error('Failed to launch via Steam URL', new Error(`${opener} ended with ${code}`));
  });
  return { success: true, method: 'steam_url' };
}

/**
 * Starts the program itself and then judges by its first moments. Still running counts as success,
 * and so does a process that turns up after the program has ended. Otherwise the answer says how
 * it ended.
 */
async function startProgram(
  xplaneFolder: string,
  args: string[],
  environment: Environment,
  deps: ColdStartDeps,
): Promise<LaunchResult> {
  const { platform } = deps;
  const log = deps.logger.launcher;
  const program = findXPlaneExecutable(xplaneFolder, platform);
  if (!program) {
    log.warn(`X-Plane executable not found in: ${xplaneFolder}`);
    return { success: false, code: 'EXE_NOT_FOUND', error: 'X-Plane executable not found' };
  }

  const names = Object.keys(environment);
  // Only the names are logged, not the values.
  if (names.length > 0) log.info(`Environment: ${names.join(', ')}`);
  log.info('Launch method: Direct spawn');
  log.info(`Platform: ${platform}`);
  log.info(`Executable: ${program}`);
  log.info(`Arguments: ${args.join(' ')}`);

  let simulator: ChildProcess;
  // Only a failure to start is explained here. What happens to the program afterwards is left to
  // `earlyEnd`.
  try {
    const env = mergeEnvironment(process.env, environment, platform);
    // In a folder of ours, X-Plane would keep us from replacing it with an update.
    simulator = await startDetached(program, args, { cwd: xplaneFolder, env });
  } catch (error) {
    return explainSpawnError(toError(error), program, xplaneFolder, deps);
  }
  log.info("Spawn completed, process unref'd");

  // Null means that it still runs after two seconds.
  const end = await earlyEnd(simulator);
  if (end === null) return { success: true, method: 'direct' };
  log.info(`X-Plane ended right after its start: ${end}`);
  // The default is worked out only if `returnMs` is undefined, so a 0 stays 0. Steam's own gets 30
  // seconds, others 4.
  const { returnMs = isSteamInstall(xplaneFolder) ? STEAM_RETURN_MS : RETURN_MS } = deps;
  if (await comesBack(deps.isProcessRunning, returnMs)) return { success: true, method: 'direct' };
  return {
    success: false,
    code: 'SPAWN_FAILED',
    error: `X-Plane ended right after its start (${end}). Its Log.txt may say why.`,
  };
}

/** How the program ended, where it did so in its first moments. */
async function earlyEnd(program: ChildProcess): Promise<string | null> {
  // If the program has ended already, its `exit` event may be over and would not come again, so
  // the wait is skipped.
  if (program.exitCode === null && program.signalCode === null) {
    // One signal for both waits, so that whichever loses the race can be stopped.
    const settled = new AbortController();
    const { signal } = settled;
    await Promise.race([
      once(program, 'exit', { signal }),
      pause(FIRST_MOMENTS_MS, null, { signal }),
    ]);
    // Stops the timer if the program has ended, or takes the listener off if it hasn't. The
    // rejection this causes has no effect, as the race is already settled.
    settled.abort();
  }
  // Read from the process and not from the race: both are null while it runs. A signal goes first,
  // so the answer is "SIGSEGV" or, for example, "exit code 127".
  const { signalCode, exitCode } = program;
  return signalCode ?? (exitCode === null ? null : `exit code ${exitCode}`);
}

/** Some programs only have another one start X-Plane, as Steam's own does. */
async function comesBack(isRunning: () => Promise<boolean>, withinMs: number): Promise<boolean> {
  // The look comes before the time check, so there is at least one even with 0 ms. As the clock is
  // monotonic, a change of the system time doesn't alter the wait.
  const startedAt = performance.now();
  for (;;) {
    if (await isRunning()) return true;
    if (performance.now() - startedAt >= withinMs) return false;
    await pause(LOOK_MS);
  }
}

/**
 * Turns a failed start into a result, and gives the crash report what helps to tell the causes
 * apart: the error code, the rights of this process and the state of the program file.
 */
function explainSpawnError(
  error: Error,
  program: string,
  xplaneFolder: string,
  { logger: { launcher: log }, crashReporter, platform }: ColdStartDeps,
): LaunchResult {
  const errno = errorCodeOf(error);
  const elevated = isElevated();
  const code = classifySpawnError(errno, platform, elevated);
  // A missing file gives undefined here instead of an error, and `exists` and `isFile` are then
  // both false.
  const file = statSync(program, { throwIfNoEntry: false });
  const launch = {
    errno,
    classified: code,
    platform,
    elevated,
    isSteam: isSteamInstall(xplaneFolder),
    exists: file !== undefined,
    isFile: file?.isFile() ?? false,
  };
  // The log call runs inside, so that the details are in place when the error is logged.
  crashReporter.withDetails({ contexts: { launch } }, () => {
    // Missing administrator rights are only a warning; other causes are logged as errors.
    if (code === 'NEEDS_ADMIN') log.warn(`Spawn error: ${error.message}`);
    else log.error(`Spawn error: ${error.message}`, error);
  });
  return { success: false, code, error: error.message };
}
