import { spawnSync } from 'node:child_process';
import { findChromium } from '../host/chromium/findChromium';
import { runTool } from './steps';

/** Chromium draws the windows and runs the end-to-end tests. On Debian, root can install it. */
export function installChromium(): void {
  if (findChromium()) return;
  const canInstall = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (canInstall) {
    console.log('Installing Chromium…');
    runTool('apt-get', 'update', '-qq');
    runTool('apt-get', 'install', '-qq', '-y', 'chromium');
  }
  if (findChromium()) return;
  console.error('Corvane needs Chromium. Install Chromium, Google Chrome or Microsoft Edge,');
  console.error('or name such a program in the environment variable CORVANE_CHROMIUM.');
  process.exit(1);
}
