/*
 * Puts a finished document, unchanged, into a fixed file below the X-Plane folder. A missing
 * folder and a failed write both come back as success: false with a text to show.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { WriteTaxiRouteResult } from '@common/bridge/groups/xplaneAPI';
import { errorText } from '@common/text/errors';
import { replaceFileSync } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';

/** Leaves the taxi route where programs that run inside the simulator look for it. */
export function writeTaxiRoute(
  xplanePath: string | null,
  document: string,
  logger: Logger,
): WriteTaxiRouteResult {
  if (!xplanePath) return { success: false, error: 'X-Plane path not configured' };
  // Its drive can be away.
  if (!existsSync(xplanePath)) return { success: false, error: 'Path does not exist' };
  const path = join(xplanePath, 'Output', 'corvane', 'route.json');
  // The drive can still vanish after the check above, so a failed write becomes a result too.
  try {
    replaceFileSync(path, document);
    logger.data.info(`Taxi route written to ${path}`);
    return { success: true, path };
  } catch (error) {
    logger.data.warn('Failed to write taxi route', error);
    return { success: false, error: errorText(error) };
  }
}
