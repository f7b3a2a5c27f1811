import { msSince } from '@common/async/msSince';
import type { LogLevels } from '@core/logging/logger';

const SPAN_MS = 60_000;
const MAX_LINES = 50;

/** Passes warnings on, but no more than fifty a minute: whoever is refused decides how often. */
export function createQuietLog(log: Pick<LogLevels, 'warn'>) {
  let spanStart = 0;
  let lines = 0;

  return (message: string): void => {
    if (msSince(spanStart, Date.now()) >= SPAN_MS) {
      spanStart = Date.now();
      lines = 0;
    }
    lines++;
    if (lines <= MAX_LINES) log.warn(message);
    else if (lines === MAX_LINES + 1) log.warn('Further refused requests are not logged for now');
  };
}
