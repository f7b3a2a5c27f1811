import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
const electronFolder = join(root, 'node_modules/electron');

/** Electron's package comes without the program itself, which can't be had everywhere. */
export const hasElectron = existsSync(join(electronFolder, 'dist'));

/** What runs the built program: Electron, or Node, on which the program brings its own host. */
export function programCommand(): string[] {
  if (!hasElectron) return [process.execPath, join(root, 'build/core/main.js')];
  const electron = readFileSync(join(electronFolder, 'path.txt'), 'utf8');
  // It takes the program's name, version and folder from the package there.
  return [join(electronFolder, 'dist', electron), root];
}
