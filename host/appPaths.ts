/*
 * Finds the program's name, version and folder in its package.json, and from that name the folders
 * it works with. A path set by the program goes before the system's own, and a name that is
 * neither set nor known throws.
 */
import { readFileSync } from 'node:fs';
import { findPackageJSON } from 'node:module';
import { homedir, tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';

/** The folders that the program asks for by name, as each system has them. */
export function createAppPaths(program: { name: string }) {
  const home = homedir();
  const chosen = new Map<string, string>();
  // Functions, so that each path is worked out when asked for: userData moves along if appData is
  // set later.
  const paths: Record<string, () => string> = {
    home: () => home,
    appData: appDataFolder,
    userData: () => join(get('appData'), program.name),
    temp: tmpdir,
    documents: () => join(home, 'Documents'),
  };

  function get(name: string): string {
    const path = chosen.get(name) ?? paths[name]?.();
    if (!path) throw new Error(`Failed to get '${name}' path`);
    return path;
  }

  return { get, set: (name: string, path: string) => void chosen.set(name, path) };
}

function appDataFolder(): string {
  const { APPDATA, XDG_CONFIG_HOME } = process.env;
  if (process.platform === 'win32' && APPDATA) return APPDATA;
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support');
  // An empty XDG_CONFIG_HOME counts as unset, hence || and not ??.
  return XDG_CONFIG_HOME || join(homedir(), '.config');
}

/** The folder of the running program's package, and what its package.json says. */
export function readPackage(script: string) {
  const file = findPackageJSON(pathToFileURL(script));
  if (!file) throw new Error(`No package.json above ${script}`);
  // Without a productName, the package's name serves for both.
  const { name, productName = name, version } = JSON.parse(readFileSync(file, 'utf8'));
  return { folder: dirname(file), name: productName as string, version: version as string };
}
