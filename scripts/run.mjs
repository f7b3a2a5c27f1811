import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, lstatSync, readFileSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { installChromium } from './chromium.mjs';
import { runInForeground } from './foreground.mjs';

// Every npm script begins here, on whatever Node the machine has: what the lock file names is
// installed first, and the script then runs on the project's own Node, as TypeScript.

const root = fileURLToPath(new URL('..', import.meta.url));
/** @param {string} path */
const inModules = (path) => join(root, 'node_modules', path);
const node = inModules(process.platform === 'win32' ? 'node/bin/node.exe' : 'node/bin/node');
/** A copy of the lock file that the packages were last installed by. */
const installedLock = inModules('.installed-lock.json');
/** npm writes its two lock files one after the other. */
const LOCK_TOLERANCE_MS = 10_000;

process.chdir(root);
const [script = '', ...args] = process.argv.slice(2);
if (isInstallDue()) install();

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
  return (
    !existsSync(node) ||
    !installed ||
    (wanted.mtimeMs > installed.mtimeMs + LOCK_TOLERANCE_MS && !isLockInstalled()) ||
    lacksPrograms()
  );
}

/** Git writes the lock file anew also where it leads to the same packages. */
function isLockInstalled() {
  const isKnown = existsSync(installedLock);
  return isKnown && readFileSync('package-lock.json').equals(readFileSync(installedLock));
}

/** On another Node or system, npm has left out the programs that packages bring for this one. */
function lacksPrograms() {
  /** @type {{ packages: Record<string, { os?: string[], cpu?: string[], libc?: string[] }> }} */
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8'));
  return Object.entries(packages).some(
    ([path, { os, cpu, libc = ['glibc'] }]) =>
      os?.includes(process.platform) &&
      cpu?.includes(process.arch) &&
      libc.includes('glibc') &&
      !existsSync(path),
  );
}

/** What can't work is said before the packages, which take minutes. */
function install() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  const isNodeRight = major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19);
  if (!isNodeRight) {
    fail(`Corvane needs Node.js 20.19, 22.12 or later; this is ${process.versions.node}.`);
  }
  const isTest = script === 'scripts/test.ts';
  const opensWindows = isTest || script === 'scripts/start.ts' || script === 'scripts/demo.ts';
  // Electron's runtime, once fetched, takes Chromium's place; most tests do without either.
  const isChromiumDue = opensWindows && !existsSync(inModules('electron/dist'));
  if (isChromiumDue && !installChromium() && !isTest) process.exit(1);
  console.log('Installing the packages…');
  const { status } = spawnSync('npm ci --include=dev --prefer-offline --loglevel=error', {
    stdio: 'inherit',
    shell: true,
  });
  // Some versions of npm end well without its registry, and leave only empty folders.
  if (status !== 0 || !existsSync(inModules('.package-lock.json'))) {
    fail('The packages could not be installed. Does npm reach its registry?');
  }
  if (!existsSync(node)) fail('npm has to run install scripts here: set ignore-scripts to false.');
  copyFileSync('package-lock.json', installedLock);
}

/**
 * @param {string} message
 * @returns {never}
 */
function fail(message) {
  console.error(message);
  process.exit(1);
}
