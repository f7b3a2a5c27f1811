import { chmodSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { NEWEST_VERSION } from '../webApi/restApi';
import type { FlightProblem } from '../world/plannedFlight';

/** What the program tells of itself, in a file in its folder. */
export interface StandInReport {
  pid: number;
  arguments: string[];
  /** Those variables alone that begin with SIM_: others may hold secrets. */
  environment: Record<string, string>;
  state: 'loading' | 'ready' | 'port taken' | FlightProblem;
  /** The one of the command line, then those that came over the web API. */
  flights: unknown[];
}

const PROGRAM_PATH =
  process.platform === 'darwin' ? 'X-Plane.app/Contents/MacOS/X-Plane' : 'X-Plane-x86_64';
const DEFAULT_LOADING_MS = 3000;

export const standInReportPath = (xplaneFolder: string) =>
  join(xplaneFolder, 'Output', 'stand-in.json');

/** Puts a program in X-Plane's place that does what can be seen of it from outside. Not on Windows. */
export function putStandInPlace(xplaneFolder: string, loadingMs = DEFAULT_LOADING_MS): void {
  const command = [
    process.execPath,
    '--import',
    new URL('../../source/aliases.mjs', import.meta.url).href,
    fileURLToPath(new URL('./main.ts', import.meta.url)),
    xplaneFolder,
    String(loadingMs),
  ];
  const log = quote(join(xplaneFolder, 'Log.txt'));
  putScriptInPlace(
    xplaneFolder,
    `[ "$1" = --version ] && exec echo 'X-Plane ${NEWEST_VERSION}-r1'
exec ${command.map(quote).join(' ')} "$@" >> ${log} 2>&1`,
  );
}

/** Puts any shell script in X-Plane's place, such as one that fails. */
export function putScriptInPlace(xplaneFolder: string, script: string): void {
  const path = join(xplaneFolder, PROGRAM_PATH);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, `#!/bin/sh\n${script}\n`);
  chmodSync(path, 0o755);
}

const quote = (word: string) => `'${word.replaceAll("'", `'\\''`)}'`;

export function readStandInReport(xplaneFolder: string): StandInReport | null {
  const path = standInReportPath(xplaneFolder);
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')) : null;
}
