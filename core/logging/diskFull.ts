const MAX_CHAIN_LENGTH = 5;

interface CrashEventTexts {
  exception?: { values?: { value?: string }[] };
}

/** Whether the error, or one of its causes, says that the disk is full. */
export function isDiskFullError(error: unknown): boolean {
  let value = error;
  for (let step = 0; step < MAX_CHAIN_LENGTH; step += 1) {
    if (typeof value === 'string') return namesDiskFull(value);
    if (typeof value !== 'object' || value === null) return false;
    if ('code' in value && value.code === 'ENOSPC') return true;
    if ('message' in value && namesDiskFull(String(value.message))) return true;
    if (!(value instanceof Error)) return false;
    value = value.cause;
  }
  return false;
}

/** Whether the event, or the error that it reports, says so. */
export function isDiskFullEvent(event: CrashEventTexts, error: unknown): boolean {
  const texts = event.exception?.values?.map(({ value }) => value ?? '') ?? [];
  return isDiskFullError(error) || texts.some(namesDiskFull);
}

function namesDiskFull(text: string): boolean {
  return /\bENOSPC\b/.test(text);
}
