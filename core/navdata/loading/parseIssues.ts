import type { Logger } from '@core/logging/logger';
import type { NavParseResult } from '../readers/parseResult';

/** One warning for all that a reader left out of a file; none when it read everything. */
export function logParseIssues(
  label: string,
  { errors, stats }: NavParseResult<unknown>,
  logger: Pick<Logger, 'data'>,
): void {
  if (stats.skipped === 0 && errors.length === 0) return;
  const texts = errors.map(({ line, message }) => (line ? `line ${line}: ${message}` : message));
  logger.data.warn(
    `${label}: ${stats.skipped} of ${stats.total} lines skipped. ${texts.join('; ')}`,
  );
}
