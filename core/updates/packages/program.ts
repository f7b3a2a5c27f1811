import { existsSync, mkdtempSync, rmdirSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';

/** The installed program, as an update replaces it. */
export interface Program {
  folder: string;
  /** What starts it, from the folder. */
  executable: string;
}

/** What pilots start: on Linux a script beside the program, which knows what that needs there. */
export const startFileOf = (execPath: string, platform: NodeJS.Platform): string =>
  platform === 'linux' ? join(dirname(execPath), 'Corvane') : execPath;

/** Throws where the program can't replace itself: it may not write there, or others look after it. */
export function findProgram(execPath: string, platform: NodeJS.Platform): Program {
  if (isFromFormerInstaller(execPath, platform))
    throw new Error('installed by the older installer');
  const folder = resolve(dirname(execPath), platform === 'darwin' ? '../..' : '.');
  // Only an attempt tells: Windows has rights that no flag of the folder shows.
  rmdirSync(mkdtempSync(join(folder, '.update-')));
  return { folder, executable: relative(folder, startFileOf(execPath, platform)) };
}

/** The older installer for Windows kept its own update program above the application. */
export function isFromFormerInstaller(execPath: string, platform: NodeJS.Platform): boolean {
  return platform === 'win32' && existsSync(resolve(dirname(execPath), '..', 'Update.exe'));
}
