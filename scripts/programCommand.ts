import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
const electronFolder = join(root, 'node_modules/electron');

/** Electron opens no window without a display; the host runs headless there. */
const hasDisplay =
  process.platform !== 'linux' || Boolean(process.env.DISPLAY || process.env.WAYLAND_DISPLAY);
/** Electron's package comes without the program itself, which can't be had everywhere. */
export const hasElectron =
  // A build for others brings it.
  process.env.CORVANE_RUNTIME === 'electron' ||
  (hasDisplay && existsSync(join(electronFolder, 'dist')));

/** What Electron has to be started with; set later, it has no effect. */
export const ELECTRON_SWITCHES = {
  // Wayland lets no window choose its place or stay on top, which the flight strip needs.
  linux: ['--ozone-platform=x11'],
  withoutSandbox: ['--no-sandbox'],
};

/** Without it, Linux leaves Node the memory of a finished load for good, which is some 150 MB. */
const RETURNING_MEMORY =
  process.platform === 'linux' ? ['env', `MALLOC_TRIM_THRESHOLD_=${2 ** 20}`] : [];
const NODE_SWITCHES = [
  // Electron asks the internet with the system's certificates; Node does when told to.
  '--use-system-ca',
  // Garbage would pile up while the computer has memory left, which X-Plane can use.
  '--max-semi-space-size=8',
];

/** What runs the built program: Electron, or Node, on which the program brings its own host. */
export function programCommand(): string[] {
  if (!hasElectron) {
    const program = join(root, 'build/core/main.js');
    return [...RETURNING_MEMORY, process.execPath, ...NODE_SWITCHES, program];
  }
  const electron = readFileSync(join(electronFolder, 'path.txt'), 'utf8');
  // It takes the program's name, version and folder from the package there.
  return [
    join(electronFolder, 'dist', electron),
    root,
    ...(process.platform === 'linux' ? ELECTRON_SWITCHES.linux : []),
    ...(canHaveSandbox() ? [] : ELECTRON_SWITCHES.withoutSandbox),
  ];
}

/** Electron's sandbox starts neither for root nor where Ubuntu denies it namespaces. */
function canHaveSandbox(): boolean {
  const restriction = '/proc/sys/kernel/apparmor_restrict_unprivileged_userns';
  const isDenied = existsSync(restriction) && readFileSync(restriction, 'utf8').trim() === '1';
  return process.getuid?.() !== 0 && !isDenied;
}
