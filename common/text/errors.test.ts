/*
 * Pairs thrown values with the exact line that errorText makes of them: plain values, errors
 * without a cause, and causes of several shapes, even nested ones.
 */
import { expect, test } from 'vitest';
import { errorText } from './errors';

const withCode = (code: string, message: string) => Object.assign(new Error(message), { code });
const causedBy = (cause: unknown) => new Error('Fetch failed', { cause });

// Both ENOENT rows expect the same text: a message that already starts with its code does not get
// it twice.
test.each([
  ['plain text', 'plain text'],
  [undefined, 'undefined'],
  [new Error('No cause'), 'No cause'],
  [causedBy(withCode('ENOENT', 'no such file')), 'Fetch failed (ENOENT: no such file)'],
  [causedBy(withCode('ENOENT', 'ENOENT: no such file')), 'Fetch failed (ENOENT: no such file)'],
  [causedBy({ code: 'E_HOST', message: 'gone' }), 'Fetch failed (E_HOST: gone)'],
  [causedBy({ code: 'E_HOST' }), 'Fetch failed (E_HOST)'],
  [causedBy({}), 'Fetch failed'],
  [causedBy(withCode('ECONNREFUSED', '')), 'Fetch failed (ECONNREFUSED)'],
  [causedBy(causedBy('wire cut')), 'Fetch failed (Fetch failed (wire cut))'],
])('the text of %o', (value, text) => {
  expect(errorText(value)).toBe(text);
});
