/*
 * Answers with a picture's content, ready to be shown, after checking first its place and then its
 * extension. A refusal and a failed read both give null, but only a refusal is logged.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import type { Logger } from '@core/logging/logger';

const AIRCRAFT_IMAGE_EXTENSIONS = ['.png', '.jpg', '.jpeg', '.bmp', '.gif'];

/** A picture of an installed aircraft as a data address. No other file is read. */
export async function readAircraftImage(
  xplaneFolder: string,
  imagePath: string,
  logger: Pick<Logger, 'security'>,
): Promise<string | null> {
  const path = resolve(imagePath);
  // Resolving takes out any `..` first, and the closing separator keeps out a neighbour such as
  // `Aircraft2`.
  if (!path.startsWith(resolve(join(xplaneFolder, 'Aircraft')) + sep)) {
    logger.security.warn(`Blocked unauthorized file access attempt: ${path}`);
    return null;
  }
  const extension = extname(path).toLowerCase();
  if (!AIRCRAFT_IMAGE_EXTENSIONS.includes(extension)) {
    logger.security.warn(`Blocked non-image file access: ${path}`);
    return null;
  }
  try {
    return `data:image/${extension.slice(1)};base64,${await readFile(path, 'base64')}`;
  } catch {
    return null;
  }
}
