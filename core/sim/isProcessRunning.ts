import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { isXPlaneProcessName } from './launcher/portHolder';

/** Whether X-Plane runs on this computer at all, whatever its web server does. */
export async function isProcessRunning(): Promise<boolean> {
  const run = promisify(execFile);
  try {
    if (process.platform === 'win32') {
      const filter = ['/FI', 'IMAGENAME eq X-Plane.exe', '/NH'];
      const { stdout } = await run('tasklist', filter, { windowsHide: true });
      // The list says in words that it is empty.
      return stdout.toLowerCase().includes('x-plane.exe');
    }
    const { stdout } = await run('ps', ['-axo', 'state=,comm='], { maxBuffer: 16_000_000 });
    return listsRunningXPlane(stdout);
  } catch {
    // The list can't be had.
    return false;
  }
}

/**
 * By the states and names of all processes. One that waits for its disk runs; one that is stopped, or
 * has ended and is not cleaned up, does not.
 */
export const listsRunningXPlane = (processes: string): boolean =>
  processes.split('\n').some((line) => {
    const [, state = '', program = ''] = /^\s*(\S+)\s+(.*)$/.exec(line) ?? [];
    return !/^[TtXZ]/.test(state) && isXPlaneProcessName(program.replace(/^.*\//, ''));
  });
