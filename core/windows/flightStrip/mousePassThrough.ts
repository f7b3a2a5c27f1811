import type { FlightStripGrip } from '@common/app/flightStrip';
import type { BrowserWindow, Screen } from 'electron';
import { isOnGrip } from './stripBounds';

interface PassThroughDeps {
  window: BrowserWindow;
  screen: Pick<Screen, 'getCursorScreenPoint'>;
  platform: NodeJS.Platform;
}

const POLL_MS = 50;

/**
 * Lets clicks on a locked strip through to the simulator, except on its grips. A window that
 * ignores the mouse doesn't learn where the mouse is, so the cursor is watched from here.
 */
export function createMousePassThrough({ window, screen, platform }: PassThroughDeps) {
  let isLocked = false;
  let isOverGrip = false;
  let grips: FlightStripGrip[] = [];
  let poll: NodeJS.Timeout | undefined;

  function apply(): void {
    const ignores = isLocked && !isOverGrip;
    // Linux knows no forwarding of the movements that a window ignores.
    if (ignores && platform !== 'linux') window.setIgnoreMouseEvents(true, { forward: true });
    else window.setIgnoreMouseEvents(ignores);
  }

  function watchCursor(): void {
    const isNowOver = isOnGrip(screen.getCursorScreenPoint(), window.getContentBounds(), grips);
    if (isNowOver === isOverGrip) return;
    isOverGrip = isNowOver;
    apply();
  }

  function stopWatching(): void {
    clearInterval(poll);
    poll = undefined;
    isOverGrip = false;
  }

  return {
    setGrips(areas: FlightStripGrip[]): void {
      grips = areas;
    },
    setLocked(locked: boolean): void {
      isLocked = locked;
      if (locked) poll ??= setInterval(watchCursor, POLL_MS);
      else stopWatching();
      apply();
    },
    dispose: stopWatching,
  };
}
