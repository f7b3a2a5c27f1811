import { spawnSync } from 'node:child_process';
import { findChromium } from '../host/chromium/findChromium';

/** Chromium draws the windows and runs the end-to-end tests. On Debian, root can install it. */
export function installChromium(): boolean {
  if (findChromium()) return true;
  const canInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (canInstall) {
    console.log('Installing Chromium…');
    runApt('update');
    runApt('install', '--yes', 'chromium');
  }
  if (findChromium()) return true;
  console.error('Corvane needs Chromium. Install Chromium, Google Chrome or Microsoft Edge,');
  console.error('or name such a program in the environment variable CORVANE_CHROMIUM.');
  return false;
}

/** Asks nothing, and only says what goes wrong. */
function runApt(...args: string[]): void {
  spawnSync('apt-get', args, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
}
