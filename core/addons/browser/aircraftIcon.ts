import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { isPathInside } from '@core/addons/addonFiles';
import type { Logger } from '@core/logging/logger';

/** The picture as a data address. Null for one that can't be read, or lies outside the aircraft. */
export async function readAircraftIcon(
  xplanePath: string,
  iconPath: string,
  logger: Pick<Logger, 'security'>,
): Promise<string | null> {
  if (!isPathInside(join(xplanePath, 'Aircraft'), iconPath)) {
    logger.security.warn(`Icon path traversal blocked: ${iconPath}`);
    return null;
  }
  const icon = await readFile(iconPath).catch(() => null);
  return icon && `data:image/png;base64,${icon.toString('base64')}`;
}
