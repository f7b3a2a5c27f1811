import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import { sleep } from '@common/async/withTimeout';

type Feature = AnalyticsEventProperties<'feature_opened'>['feature'];

const OPEN_OVERLAY = ['dialog', 'alertdialog', 'menu']
  .map((role) => `[role="${role}"][data-state="open"]`)
  .join();

/** The one on top: each comes into the page after those below it. */
const openOverlay = () => [...document.querySelectorAll(OPEN_OVERLAY)].at(-1);

/**
 * Sends Escape to whatever dialog or menu is open. Answers whether there was one. The field in use is
 * left first, and so keeps what was typed, where an Escape of its own would drop that.
 */
export function closeOpenDialog(): boolean {
  const overlay = openOverlay();
  if (!overlay) return false;
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  const pressed = { key: 'Escape', bubbles: true, cancelable: true };
  overlay.dispatchEvent(new KeyboardEvent('keydown', pressed));
  return true;
}

/** More than ever lie over one another. */
const MOST_OPEN = 8;
const LONGEST_FADE_MS = 500;
const FRAME_MS = 16;

/**
 * Closes all that lies over the map, but for a question to the pilot, and a form with what was typed
 * there. A launch under way stays too: it would end with its dialog.
 */
export const uncoverMap = (): Promise<void> => uncover(null);

/** Brings a screen forward that was open already when it was asked for. Another comes on top anyway. */
export async function uncoverScreen(name: Feature | 'shortcuts'): Promise<void> {
  const screen = document.querySelector(`[data-screen="${name}"]`)?.closest('[data-state="open"]');
  if (screen) await uncover(screen);
}

async function uncover(wanted: Element | null): Promise<void> {
  for (let tries = 0; tries < MOST_OPEN && !isNeeded(); tries++) {
    const overlay = openOverlay();
    if (!overlay || overlay === wanted || overlay.querySelector('form')) return;
    closeOpenDialog();
    // While it fades, it still takes the Escape that is meant for the one below.
    const fadedAt = performance.now() + LONGEST_FADE_MS;
    while (overlay.isConnected && performance.now() < fadedAt) await sleep(FRAME_MS);
  }
}

const isNeeded = () =>
  useAppStore.getState().pendingLaunch ||
  useLaunchStore.getState().isLaunching ||
  document.querySelector('[role="alertdialog"][data-state="open"]') !== null;
