import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/**
 * Takes the answer that a test has prepared for the next dialog, from the file that the setting
 * CORVANE_DIALOG_ANSWERS names: one JSON record a line.
 */
export function takeQueuedAnswer(): object | null {
  const file = process.env.CORVANE_DIALOG_ANSWERS;
  if (!file || !existsSync(file)) return null;
  const [next, ...later] = readFileSync(file, 'utf8').split('\n').filter(Boolean);
  if (!next) return null;
  writeFileSync(file, later.map((line) => `${line}\n`).join(''));
  return JSON.parse(next);
}
