import { spawnSync } from 'node:child_process';
import type { StartErrorCode } from '@common/sim/launcher';

/** What it means that the system did not start X-Plane, by the system's own code. */
export function classifySpawnError(
  systemCode: string | null,
  platform: NodeJS.Platform,
  isElevated: boolean,
): StartErrorCode {
  switch (systemCode) {
    case 'ENOENT':
      return 'EXE_NOT_FOUND';
    case 'EACCES':
    case 'EPERM':
      return platform === 'win32' && !isElevated ? 'NEEDS_ADMIN' : 'ACCESS_BLOCKED';
    default:
      return 'SPAWN_FAILED';
  }
}

let elevation: boolean | null = null;

/** Whether this program runs with the rights of an administrator. */
export function isElevated(): boolean {
  // On Windows this tool answers administrators alone.
  elevation ??=
    process.platform === 'win32'
      ? spawnSync('fltmc', { stdio: 'ignore', windowsHide: true }).status === 0
      : process.geteuid?.() === 0;
  return elevation;
}
