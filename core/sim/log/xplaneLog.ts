import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { errorCodeOf, errorText } from '@common/text/errors';
import type { XPlaneLogOpenResult, XPlaneLogReadResult } from '@common/xplane/xplaneLog';
import type { Logger } from '@core/logging/logger';
import type { Shell } from 'electron';

export const XPLANE_LOG_READ_LIMIT = 5_000_000;
/** There X-Plane tells its version, and the graphics it found. */
const HEAD_BYTES = 65_536;

type FoundLog =
  | { kind: 'found'; path: string; byteSize: number }
  | { kind: 'no-path' | 'no-log' }
  | { kind: 'error'; message: string };

/** The log of X-Plane's latest run. Of a very large one, the first and the last lines. */
export async function readXPlaneLog(
  xplaneFolder: string | null,
  { main: log }: Pick<Logger, 'main'>,
): Promise<XPlaneLogReadResult> {
  const found = await findLog(xplaneFolder);
  if (found.kind === 'error') log.warn(`xp-log:read stat failed: ${found.message}`);
  if (found.kind !== 'found') return found;

  const { path, byteSize } = found;
  const start = Math.max(0, byteSize - XPLANE_LOG_READ_LIMIT);
  try {
    // A byte-order mark at the beginning is no part of the text that comes out.
    const end = await text(createReadStream(path, { start }));
    if (start === 0) return { kind: 'ok', data: end, fullByteSize: byteSize, truncated: false };
    const head = await text(createReadStream(path, { end: Math.min(HEAD_BYTES, start) - 1 }));
    // Both cuts go through the middle of a line.
    const data = head.slice(0, head.lastIndexOf('\n') + 1) + end.slice(end.indexOf('\n') + 1);
    return { kind: 'ok', data, fullByteSize: byteSize, truncated: true };
  } catch (error) {
    const message = errorText(error);
    log.warn(`xp-log:read read failed: ${message}`);
    return { kind: 'error', message };
  }
}

/** Opens the log in the system's viewer. */
export async function openXPlaneLog(
  xplaneFolder: string | null,
  shell: Pick<Shell, 'openPath'>,
  { main: log }: Pick<Logger, 'main'>,
): Promise<XPlaneLogOpenResult> {
  const found = await findLog(xplaneFolder);
  if (found.kind === 'error') {
    log.warn(`xp-log:openExternal stat failed: ${found.message}`);
    return { ok: false, reason: 'error', message: found.message };
  }
  if (found.kind !== 'found') return { ok: false, reason: found.kind };

  const failure = await shell.openPath(found.path).catch(errorText);
  if (!failure) return { ok: true };
  log.warn(`xp-log:openExternal openPath failed: ${failure}`);
  return { ok: false, reason: 'error', message: failure };
}

async function findLog(xplaneFolder: string | null): Promise<FoundLog> {
  if (!xplaneFolder) return { kind: 'no-path' };
  const path = join(xplaneFolder, 'Log.txt');
  try {
    return { kind: 'found', path, byteSize: (await stat(path)).size };
  } catch (error) {
    return errorCodeOf(error) === 'ENOENT'
      ? { kind: 'no-log' }
      : { kind: 'error', message: errorText(error) };
  }
}
