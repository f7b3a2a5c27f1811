import { errorText } from '@common/text/errors';
import { buildLogger, type Logger, SCOPE_PREFIXES } from './logger';

/** A logger for tests that keeps its lines, such as "[warn] [Data] Not read: no such file". */
export function createTestLogger(): Logger & { lines: string[] } {
  const lines: string[] = [];
  const logger = buildLogger(({ level, scope, message, values }) => {
    const texts = values.map((value) =>
      value instanceof Error ? errorText(value) : JSON.stringify(value),
    );
    lines.push([`[${level}] ${SCOPE_PREFIXES[scope]}${message}`, ...texts].join(' '));
  });
  return { ...logger, lines };
}
