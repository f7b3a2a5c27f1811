import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { runInForeground } from './foreground.mjs';

// Every npm script begins here, on whatever Node the machine has: what the lock file names is
// installed first, and the script then runs on the project's own Node, as TypeScript.

const root = fileURLToPath(new URL('..', import.meta.url));
const inModules = (path) => join(root, 'node_modules', path);
const node = inModules(process.platform === 'win32' ? 'node/bin/node.exe' : 'node/bin/node');
/** npm writes its two lock files one after the other. */
const LOCK_TOLERANCE_MS = 10_000;

process.chdir(root);
if (isInstallDue()) {
  console.log('Installing the packages…');
  const options = { stdio: 'inherit', shell: true };
  const { status } = spawnSync('npm ci --include=dev --loglevel=error', options);
  if (status !== 0) fail('The packages could not be installed.');
  if (!existsSync(node)) fail('npm has to run install scripts here: set ignore-scripts to false.');
}

const [script, ...args] = process.argv.slice(2);
const hooks = new URL('../dev/source/aliases.mjs', import.meta.url).href;
runInForeground([node, '--import', hooks, script, ...args], {
  ...process.env,
  PATH: inModules('.bin') + delimiter + process.env.PATH,
});

function isInstallDue() {
  // A link leads to the packages of another working copy, which npm would take away from it.
  if (lstatSync(inModules(''), { throwIfNoEntry: false })?.isSymbolicLink()) return false;
  const installed = statSync(inModules('.package-lock.json'), { throwIfNoEntry: false });
  const wanted = statSync('package-lock.json');
  return !existsSync(node) || !installed || wanted.mtimeMs > installed.mtimeMs + LOCK_TOLERANCE_MS;
}

function fail(message) {
  console.error(message);
  process.exit(1);
}
