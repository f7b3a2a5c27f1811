import { randomUUID } from 'node:crypto';
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { mkdir, rename, rm, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { whenReleased, whenReleasedSync } from './whenReleased';

/**
 * Writes a file whole or not at all: through a temporary file beside it that then takes its place.
 * `mode` holds for a file of its own; secrets want 0o600.
 */
export function replaceFileSync(path: string, content: string, mode = 0o666): void {
  const temporaryPath = `${path}.${process.pid}.tmp`;
  mkdirSync(dirname(path), { recursive: true });
  try {
    writeFileSync(temporaryPath, content, { mode, flush: true });
    whenReleasedSync(() => renameSync(temporaryPath, path));
  } catch (error) {
    whenReleasedSync(() => rmSync(temporaryPath, { force: true }));
    throw error;
  }
}

/** Writes a file whole or not at all, without keeping anybody else waiting. */
export async function replaceFile(path: string, content: string | Uint8Array): Promise<void> {
  // Two writes of one file can run at the same time.
  const temporaryPath = `${path}.${randomUUID()}.tmp`;
  await mkdir(dirname(path), { recursive: true });
  try {
    await writeFile(temporaryPath, content, { flush: true });
    await whenReleased(() => rename(temporaryPath, path));
  } catch (error) {
    await whenReleased(() => rm(temporaryPath, { force: true }));
    throw error;
  }
}
