/*
 * Turns log lines into the short, scrubbed form that is forwarded, and limits how many go out. The
 * filter keeps its state in a closure, so each call of `createLogForwardFilter` starts a new
 * count. A line is first converted, then checked against noise, repeats and the cap.
 */
import { scrubUserPaths } from '@common/crashReports/scrubUserPaths';
import type { LogLevel } from './logger';

export interface ForwardedLogLine {
  level: 'warn' | 'error';
  message: string;
  attributes: { scope: string; error?: string };
}

const MAX_FORWARDED_LINES = 50;
const MAX_TEXT_LENGTH = 500;

/** What the map library says about styles and pictures that it can do without. */
const MAP_LIBRARY_NOISE =
  /^\[Renderer Console\] (Image ".*" could not be loaded|layers\[.*\]\.filter\[\d+\]: Expected value|Canvas2D: Multiple readback)/;

/** Decides for each line of the log whether the crash-report service gets it, and in which form. */
export function createLogForwardFilter() {
  const forwarded = new Set<string>();
  let isPaused = false;

  return (level: LogLevel, values: unknown[]): ForwardedLogLine | null => {
    const line = toForwardedLogLine(level, values);
    // The noise pattern can match on `[Renderer Console]` because that tag, with its space, is
    // left in the message by `toForwardedLogLine`.
    if (!line || isPaused || MAP_LIBRARY_NOISE.test(line.message)) return null;

    const message = line.message.slice(0, MAX_TEXT_LENGTH);
    if (forwarded.has(message)) return null;
    // Repeats have already returned above, so only a new message can set off the pause. The notice
    // goes out once, in place of that message.
    if (forwarded.size === MAX_FORWARDED_LINES) {
      isPaused = true;
      return {
        level: 'warn',
        message: `Log forwarding paused after ${MAX_FORWARDED_LINES} lines this session`,
        attributes: { scope: 'log-forwarding' },
      };
    }
    forwarded.add(message);
    return { ...line, message };
  };
}

export function toForwardedLogLine(level: LogLevel, values: unknown[]): ForwardedLogLine | null {
  if (level !== 'warn' && level !== 'error') return null;

  const text = String(values[0]);
  // For `[IPC]  Slow` the tag is `[IPC]` with both spaces and the scope is `IPC`; cutting by the
  // tag's length leaves `Slow`. Without a match the empty array brings in both defaults.
  const [tag = '', scope = 'default'] = /^\[([A-Za-z]+)\]\s*/.exec(text) ?? [];
  const detail = values
    .slice(1)
    .find((value) => value instanceof Error || typeof value === 'string');
  const error = scrubUserPaths(detail instanceof Error ? detail.message : String(detail ?? ''));
  return {
    level,
    message: scrubUserPaths(text.slice(tag.length)),
    attributes: {
      scope: scope.toLowerCase(),
      ...(error && { error: error.slice(0, MAX_TEXT_LENGTH) }),
    },
  };
}
