import { readFileSync, renameSync } from 'node:fs';
import { errorCodeOf } from '@common/text/errors';
import { parseJson } from '@common/text/parseJson';
import { whenReleasedSync } from './whenReleased';

/**
 * What a file holds, or why that isn't known. One that can't be read is in use by a virus scanner, or
 * belongs to another user: it may be whole, and nothing must take its place.
 */
export type JsonReading =
  | { state: 'read'; content: unknown }
  | { state: 'absent' }
  | { state: 'unreadable'; error: unknown }
  | { state: 'damaged' };

export function readJson(path: string): JsonReading {
  let text: string;
  try {
    text = readFileSync(path, 'utf8');
  } catch (error) {
    return errorCodeOf(error) === 'ENOENT' ? { state: 'absent' } : { state: 'unreadable', error };
  }
  // Some editors put a byte order mark in front.
  const content = parseJson(text.replace(/^\uFEFF/, ''));
  return content === undefined ? { state: 'damaged' } : { state: 'read', content };
}

/** Makes room for a new file, and answers where the damaged one is kept. */
export function setAside(path: string): string {
  const keptAs = `${path}.corrupt-${Date.now()}`;
  whenReleasedSync(() => renameSync(path, keptAs));
  return keptAs;
}
