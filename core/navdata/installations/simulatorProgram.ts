/*
 * Finds the simulator's program in a folder and recognises Steam copies, using only the path text
 * and file existence, so nothing is started here.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

const PROGRAM_PATHS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'X-Plane.app/Contents/MacOS/X-Plane',
  win32: 'X-Plane.exe',
};
const LINUX_PROGRAM_PATH = 'X-Plane-x86_64';

/** The simulator's program in its folder; null when it is not there. */
export function findXPlaneExecutable(
  folder: string,
  platform: NodeJS.Platform = process.platform,
): string | null {
  const path = join(folder, PROGRAM_PATHS[platform] ?? LINUX_PROGRAM_PATH);
  return existsSync(path) ? path : null;
}

export function isSteamInstall(folder: string): boolean {
  // Either sign is enough: "steamapps" anywhere in the path, in any letter case, or the app id
  // file.
  return /steamapps/i.test(folder) || existsSync(join(folder, 'steam_appid.txt'));
}
