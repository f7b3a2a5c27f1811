import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Gives a run a temporary folder of its own, so that whatever its tests leave there goes with it. */
export function setup(): (() => void) | undefined {
  // Chromium keeps sockets in it, for whose paths macOS has too little room below the user's own.
  if (process.platform === 'darwin') return undefined;
  const folder = mkdtempSync(join(tmpdir(), 'corvane-tests-'));
  for (const name of ['TMPDIR', 'TEMP', 'TMP']) process.env[name] = folder;
  return () => rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
}
