import { execSync } from 'node:child_process';
import { lstatSync, statSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { runInForeground } from './foreground.mjs';

// Every npm script begins here, on whatever Node the machine has: what the lock file names is
// installed first, and the script then runs on the project's own Node, as TypeScript.

const root = resolve(import.meta.dirname, '..');
const inModules = (path) => join(root, 'node_modules', path);
/** npm writes its two lock files one after the other. */
const LOCK_TOLERANCE_MS = 10_000;

process.chdir(root);
if (isInstallDue()) {
  console.log('Installing the packages…');
  execSync('npm ci --loglevel=error', { stdio: 'inherit' });
}

const [script, ...args] = process.argv.slice(2);
const node = inModules(process.platform === 'win32' ? 'node/bin/node.exe' : 'node/bin/node');
const hooks = new URL('../dev/source/aliases.mjs', import.meta.url).href;
runInForeground([node, '--import', hooks, script, ...args], {
  ...process.env,
  PATH: inModules('.bin') + delimiter + process.env.PATH,
});

function isInstallDue() {
  // A linked folder is another checkout's, and npm would empty it.
  if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) return false;
  const installed = statSync(inModules('.package-lock.json'), { throwIfNoEntry: false });
  const wanted = statSync('package-lock.json');
  return !installed || wanted.mtimeMs > installed.mtimeMs + LOCK_TOLERANCE_MS;
}
