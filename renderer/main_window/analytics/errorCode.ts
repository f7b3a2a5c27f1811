import { KNOWN_ERROR_CODES, type KnownErrorCode } from '@common/analytics/errorCodes';
import { errorCodeOf } from '@common/text/errors';

function errorCauseCode(cause: unknown): string | null {
  if (typeof cause === 'string') return cause;
  const inner = typeof cause === 'object' && cause !== null && 'error' in cause && cause.error;
  return errorCodeOf(cause) ?? errorCodeOf(inner);
}

/** The code under which a failure is reported; null where nothing is known of its cause. */
export function analyticsErrorCode(cause: unknown): KnownErrorCode | null {
  if (cause === undefined || cause === null) return null;
  const code = errorCauseCode(cause)?.toLowerCase();
  return KNOWN_ERROR_CODES.find((known) => known === code) ?? 'other';
}
