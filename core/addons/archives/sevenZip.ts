import { accessSync, chmodSync, constants, copyFileSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, isAbsolute, join } from 'node:path';
import { path7za } from '7zip-bin';

/** No program can be started, and no worker read its module, from within a packed application archive. */
export const outsideAppArchive = (path: string) =>
  path.replace(/(?<=[\\/])app\.asar(?=[\\/])/, 'app.asar.unpacked');

/** The 7-Zip program that comes with ours. */
export const sevenZipPath = runnable(outsideAppArchive(path7za));

/** Without a UTF-8 locale, as desktops start programs now and then, it loses letters of file names. */
export const sevenZipEnv = withUtf8Locale(process.env);

function withUtf8Locale(env: NodeJS.ProcessEnv): NodeJS.ProcessEnv {
  const locale = env.LC_ALL || env.LC_CTYPE || env.LANG || '';
  if (/utf-?8/i.test(locale)) return env;
  return { ...env, LC_ALL: process.platform === 'darwin' ? 'en_US.UTF-8' : 'C.UTF-8' };
}

/** The package manager hands the program over as a plain file, without the right to run it. */
function runnable(path: string): string {
  if (process.platform === 'win32' || !isAbsolute(path) || canRun(path)) return path;
  try {
    chmodSync(path, 0o755);
    return path;
  } catch {
    // An installation that belongs to somebody else. A copy of our own does, for as long as we run.
    const folder = mkdtempSync(join(tmpdir(), 'corvane_7zip_'));
    process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
    const copy = join(folder, basename(path));
    copyFileSync(path, copy);
    chmodSync(copy, 0o700);
    return copy;
  }
}

function canRun(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
