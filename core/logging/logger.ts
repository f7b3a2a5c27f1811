/*
 * Builds the back end's logger and decides where each entry goes. `buildLogger` makes the
 * functions for all scopes and levels and passes every call on as one `LogEntry` to a single
 * `write` function. `createLogger` supplies a `write` that formats the entry for the file and the
 * console, then gives the unformatted values to the crash reporter.
 */
import { inspect } from 'node:util';
import type { CrashReporter } from './crashReporter';
import { appendToLogFile } from './logFile';

type LogCall = (message: string, ...values: unknown[]) => void;

export interface LogLevels {
  info: LogCall;
  warn: LogCall;
  error: LogCall;
  debug: LogCall;
}

export type LogLevel = keyof LogLevels;

/** The back end's log. Each scope puts its name before the message. */
export interface Logger extends LogLevels {
  main: LogLevels;
  data: LogLevels;
  ipc: LogLevels;
  security: Omit<LogLevels, 'debug'>;
  launcher: LogLevels;
  tracker: LogLevels;
  addon: LogLevels;
}

export const SCOPE_PREFIXES = {
  default: '',
  main: '[Main] ',
  data: '[Data] ',
  ipc: '[IPC] ',
  security: '[Security] ',
  launcher: '[Launcher] ',
  tracker: '[Tracker] ',
  addon: '[Addon] ',
};
/**
 * Only the order matters: a level is written when its rank is at least that of the target.
 */
const LEVEL_RANKS: Record<LogLevel, number> = { debug: 0, info: 1, warn: 2, error: 3 };

interface LogEntry {
  level: LogLevel;
  scope: keyof typeof SCOPE_PREFIXES;
  message: string;
  values: unknown[];
}

/** Writes to the log file and the console, and hands errors to the crash reporter. */
export function createLogger({
  filePath,
  isPackaged,
  crashReporter,
}: {
  filePath: string;
  isPackaged: boolean;
  crashReporter: CrashReporter;
}): Logger {
  // A packaged program writes from `info` up to the file and from `warn` up to the console;
  // otherwise both get everything.
  const fileRank = LEVEL_RANKS[isPackaged ? 'info' : 'debug'];
  const consoleRank = LEVEL_RANKS[isPackaged ? 'warn' : 'debug'];

  return buildLogger(({ level, scope, message, values }) => {
    const line = SCOPE_PREFIXES[scope] + message;
    if (LEVEL_RANKS[level] >= fileRank) {
      // The values are joined before the line breaks are indented, so a break inside a value
      // cannot begin an entry either.
      const text = withinEntry([line, ...values.map(formatValue)].join(' '));
      appendToLogFile(filePath, `[${formatTime(new Date())}] [${level}] ${text}`);
      // Being nested, this prints only what also goes to the file, so the console's rank must not
      // be lower than the file's.
      if (LEVEL_RANKS[level] >= consoleRank) console[level](`[${level}] ${text}`);
    }

    // This stands outside the level check: the reporter gets every entry and chooses for itself.
    // It receives the raw values, since it has to tell an Error from a text.
    crashReporter.forwardLogLine(level, [line, ...values]);
    // Only the first Error among the values is captured, and only at level `error`; a warning with
    // an Error is just logged and forwarded.
    const error = values.find((value) => value instanceof Error);
    if (level === 'error' && error) {
      crashReporter.captureException(error, { tags: { scope }, extra: { msg: message } });
    }
  });
}

/** A logger whose entries go where the caller wants them. */
export function buildLogger(write: (entry: LogEntry) => void): Logger {
  const levelsOf = (scope: LogEntry['scope']): LogLevels => {
    // The functions don't use `this`, so callers can take them out of the logger, as in `const {
    // info } = logger.main`.
    const at =
      (level: LogLevel): LogCall =>
      (message, ...values) =>
        write({ level, scope, message, values });
    return { info: at('info'), warn: at('warn'), error: at('error'), debug: at('debug') };
  };
  return {
    ...levelsOf('default'),
    main: levelsOf('main'),
    data: levelsOf('data'),
    ipc: levelsOf('ipc'),
    security: levelsOf('security'),
    launcher: levelsOf('launcher'),
    tracker: levelsOf('tracker'),
    addon: levelsOf('addon'),
  };
}

function formatValue(value: unknown): string {
  // Strings stay without quotes, and `breakLength: Infinity` keeps short objects on one line, such
  // as `{ rows: 2 }`.
  return typeof value === 'string' ? value : inspect(value, { breakLength: Infinity });
}

/** What goes on in further lines is indented: only the log itself begins an entry. */
const withinEntry = (text: string): string => text.replace(/[\r\n]+(?! )/g, '\n    ');

/** Local time, such as 2026-03-09 07:05:00. */
function formatTime(time: Date): string {
  // `toISOString` prints UTC, so the time is shifted first. At UTC+1 the offset is -60, which adds
  // 3,600,000 ms and makes the output show local time.
  const local = new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 19).replace('T', ' ');
}
