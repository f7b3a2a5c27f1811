import type { Chromium } from './chromium/chromium';
import type { PageServer } from './pages/pageServer';

interface RunningHost {
  chromium: Chromium;
  pageServer: PageServer;
  isHeadless: boolean;
  userAgent: string;
}

let running: RunningHost | null = null;

export function setRunningHost(host: RunningHost): void {
  running = host;
}

/** What windows are made with. It is there once the application is ready. */
export function runningHost(): RunningHost {
  if (!running) throw new Error('Not possible before the application is ready');
  return running;
}

/** Not before the application is ready, nor without a display. */
export const canShowWindows = (): boolean => running !== null && !running.isHeadless;
