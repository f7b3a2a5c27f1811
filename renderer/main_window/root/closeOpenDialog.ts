import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { sleep } from '@common/async/withTimeout';

const OPEN_OVERLAY = ['dialog', 'alertdialog', 'menu']
  .map((role) => `[role="${role}"][data-state="open"]`)
  .join();

/**
 * Sends Escape to whatever dialog or menu is open. Answers whether there was one. The field in use is
 * left first, and so keeps what was typed, where an Escape of its own would drop that.
 */
export function closeOpenDialog(): boolean {
  const overlay = document.querySelector(OPEN_OVERLAY);
  if (!overlay) return false;
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  const pressed = { key: 'Escape', bubbles: true, cancelable: true };
  overlay.dispatchEvent(new KeyboardEvent('keydown', pressed));
  return true;
}

/** More than ever lie over one another. */
const MOST_OPEN = 8;

/**
 * Closes all that lies over the map, but for a question to the pilot. A launch under way stays too: it
 * would end with its dialog.
 */
export async function uncoverMap(): Promise<void> {
  for (let tries = 0; tries < MOST_OPEN && !isNeeded() && closeOpenDialog(); tries++) {
    await sleep(0);
  }
}

const isNeeded = () =>
  useAppStore.getState().pendingLaunch ||
  useLaunchStore.getState().isLaunching ||
  document.querySelector('[role="alertdialog"][data-state="open"]') !== null;
