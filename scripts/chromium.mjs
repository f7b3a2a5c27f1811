import { spawnSync } from 'node:child_process';
import { findChromium } from '../host/chromium/findChromium.mjs';

/** Chromium draws the windows and runs the end-to-end tests. On Debian, root can install it. */
export function installChromium() {
  if (findChromium()) return true;
  const canInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (canInstall) {
    console.log('Installing Chromium…');
    runApt('update');
    runApt('install', '--yes', 'chromium');
  }
  if (findChromium()) return true;
  console.error(
    'Corvane needs Chromium, Google Chrome or Microsoft Edge. On Debian: sudo apt install chromium',
  );
  console.error('The environment variable CORVANE_CHROMIUM can name such a program elsewhere.');
  return false;
}

/**
 * Asks nothing, and only says what goes wrong.
 * @param {string[]} args
 */
function runApt(...args) {
  spawnSync('apt-get', args, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}
