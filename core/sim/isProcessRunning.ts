import { exec } from 'node:child_process';
import { promisify } from 'node:util';

// A process that has ended but is not cleaned up, or that is stopped, does not count.
const PROCESS_LISTS: Partial<Record<NodeJS.Platform, string>> = {
  win32: 'tasklist /FI "IMAGENAME eq X-Plane.exe" /NH',
  darwin: "ps -axo state,comm | grep 'X-Plane$' | grep '^[SR]'",
};
const OTHER_PROCESS_LIST = "ps -axo state,comm | grep 'X-Plane-x86_64$' | grep '^[SR]'";

/** Whether X-Plane runs on this computer at all, whatever its web server does. */
export async function isProcessRunning(): Promise<boolean> {
  const { platform } = process;
  const command = PROCESS_LISTS[platform] ?? OTHER_PROCESS_LIST;
  try {
    const { stdout } = await promisify(exec)(command, { windowsHide: true });
    // On Windows the list says in words that it is empty.
    return platform === 'win32'
      ? stdout.toLowerCase().includes('x-plane.exe')
      : stdout.trim() !== '';
  } catch {
    // The command fails when nothing matches.
    return false;
  }
}
