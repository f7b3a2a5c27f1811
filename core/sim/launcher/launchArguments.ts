import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';

const FLIGHT_FILE = '--new_flight_json';
const WEB_API_PORT = '--web_server_port';
const RESERVED = [FLIGHT_FILE, WEB_API_PORT];

/** X-Plane's own command line. Those of the pilot's arguments that are ours to set are left out. */
export const buildLaunchArguments = (
  flightFile: string,
  port: number,
  ...argumentLists: (readonly string[])[]
): string[] => [
  `${FLIGHT_FILE}=${flightFile}`,
  ...(port === DEFAULT_WEB_API_PORT ? [] : [`${WEB_API_PORT}=${port}`]),
  ...argumentLists.flatMap(stripReserved),
];

const stripReserved = (args: readonly string[]): string[] =>
  args.filter((argument) => !RESERVED.some((name) => argument.trim().startsWith(name)));

/** What a program finds in its environment. Windows takes names that differ in case for the same. */
export function mergeEnvironment(
  base: NodeJS.ProcessEnv,
  overlay: Record<string, string>,
  platform: NodeJS.Platform,
): NodeJS.ProcessEnv {
  const keyOf = (name: string) => (platform === 'win32' ? name.toUpperCase() : name);
  const replaced = new Set(Object.keys(overlay).map(keyOf));
  const kept = Object.entries(base).filter(([name]) => !replaced.has(keyOf(name)));
  return { ...Object.fromEntries(kept), ...overlay };
}
