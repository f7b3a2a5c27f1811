/*
 * Sorts the process's arguments into frozen flags and a list of unknown ones, each with the
 * nearest known spelling or null. An argument without a leading dash lands in neither.
 */
import type { CliFlags } from '@common/app/cliFlags';
import { SWITCHES, suggestFlag } from './suggestFlag';

export interface UnknownFlag {
  flag: string;
  suggestion: string | null;
}

const XP_ARG = '--xp-arg=';

/** Switches of the application shell and its web engine. */
const SHELL_SWITCHES = [
  '--inspect',
  '--inspect-brk',
  '--debug-brk',
  '--remote-debugging-port',
  '--remote-debugging-pipe',
  '--no-sandbox',
  '--ozone-platform',
  '--enable-logging',
  '--disable-gpu',
  '--disable-extensions',
  '--user-data-dir',
  '--js-flags',
  '--lang',
  '--proxy-server',
  '--ignore-certificate-errors',
  '--enable-crashpad',
  '--enable-features',
  '--disable-features',
];

/** Reads the process's arguments, of which the first is the program. Links and files are skipped. */
export function parseCliArgs([, ...args]: string[]): { flags: CliFlags; unknown: UnknownFlag[] } {
  // The prefix can come several times, and the order is kept. Only the prefix is cut, so
  // `--xp-arg=--fps_test=2` yields `--fps_test=2`.
  const xpArgs = args
    .filter((arg) => arg.startsWith(XP_ARG))
    .map((arg) => arg.slice(XP_ARG.length))
    .filter((arg) => arg !== '');

  // Freezing is shallow, so the list inside is frozen separately.
  return {
    flags: Object.freeze({
      help: args.includes('--help') || args.includes('-h'),
      version: args.includes('--version') || args.includes('-v'),
      resetCache: args.includes('--reset-cache'),
      xpArgs: Object.freeze(xpArgs),
    }),
    unknown: args.filter((arg) => arg.startsWith('-') && !isKnown(arg)).map(toUnknownFlag),
  };
}

function isKnown(arg: string): boolean {
  // The name must match whole or be followed by `=`: `--lang=de` passes, `--langs` does not.
  const isShellSwitch = SHELL_SWITCHES.some((name) => arg === name || arg.startsWith(`${name}=`));
  return SWITCHES.includes(arg) || arg.startsWith(XP_ARG) || isShellSwitch;
}

function toUnknownFlag(arg: string): UnknownFlag {
  // A value would distort the edit distance, so `--hlep=1` is compared as `--hlep`.
  const [flag = arg] = arg.split('=');
  return { flag, suggestion: suggestFlag(flag) };
}
