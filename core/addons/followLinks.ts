import { realpath } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { exists } from '@core/files/pathChecks';

/**
 * Where a path really leads, be there something yet or not. Pilots keep add-ons on other drives, behind
 * links that have to stay. Fails for a link to nowhere: its drive may only be away.
 */
export async function followLinks(path: string): Promise<string> {
  const end = await realpath(path).catch(() => null);
  if (end) return end;
  if (await exists(path)) {
    const error = new Error(`${path} leads to a place that is not there now`);
    throw Object.assign(error, { code: 'TARGET_AWAY' });
  }
  const folder = dirname(path);
  return folder === path ? path : join(await followLinks(folder), basename(path));
}
