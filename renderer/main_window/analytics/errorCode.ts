import { KNOWN_ERROR_CODES, type KnownErrorCode } from '@common/analytics/errorCodes';

function codeOf(value: unknown): string | null {
  const hasCode = typeof value === 'object' && value !== null && 'code' in value;
  return hasCode && typeof value.code === 'string' ? value.code : null;
}

function errorCauseCode(cause: unknown): string | null {
  if (typeof cause === 'string') return cause;
  const inner = typeof cause === 'object' && cause !== null && 'error' in cause && cause.error;
  return codeOf(cause) ?? codeOf(inner);
}

/** The code under which a failure is reported; null where nothing is known of its cause. */
export function analyticsErrorCode(cause: unknown): KnownErrorCode | null {
  if (cause === undefined || cause === null) return null;
  const code = errorCauseCode(cause)?.toLowerCase();
  return KNOWN_ERROR_CODES.find((known) => known === code) ?? 'other';
}
