/** The text of any thrown value on one line: an error's message, with its chain of causes in brackets. */
export function errorText(value: unknown): string {
  if (!(value instanceof Error)) return String(value);
  const cause = causeText(value.cause);
  return cause === null ? value.message : `${value.message} (${cause})`;
}

export { errorText as describeError };

/** The value itself when it is an error, else an error with its text. */
export function toError(value: unknown): Error {
  return value instanceof Error ? value : new Error(String(value));
}

/** The code of an error, such as ENOENT, or null. */
export const errorCodeOf = (value: unknown): string | null =>
  typeof value === 'object' && value !== null ? textField(value, 'code') : null;

function causeText(cause: unknown): string | null {
  if (cause === undefined || cause === null) return null;
  if (typeof cause !== 'object') return String(cause);

  const code = textField(cause, 'code');
  const message = cause instanceof Error ? errorText(cause) : textField(cause, 'message');
  if (cause instanceof Error && code && message?.startsWith(code)) return message;
  return [code, message].filter((part) => part).join(': ') || null;
}

function textField(record: object, key: string): string | null {
  const value: unknown = Reflect.get(record, key);
  return typeof value === 'string' ? value : null;
}
