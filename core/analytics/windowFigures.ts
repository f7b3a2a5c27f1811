import { durationBucket, scaleBucket, windowWidthBucket } from '@common/analytics/buckets';
import type { BrowserWindow } from 'electron';
import type { AppAnalytics } from './appAnalytics';

export type WindowFigures = ReturnType<typeof createWindowFigures>;

interface WindowFiguresDeps {
  electron: Pick<typeof import('electron'), 'screen'>;
  analytics: Pick<AppAnalytics, 'track'>;
  /** The time since the process started. */
  elapsedMs?: () => number;
}

/** What usage events tell of the first window: how fast it came, and how it stands on its display. */
export function createWindowFigures({
  electron,
  analytics,
  elapsedMs = () => performance.now(),
}: WindowFiguresDeps) {
  let readyAfterMs: number | null = null;

  return {
    /** To be called once, for the first window. */
    trackDisplayMetrics(window: BrowserWindow): void {
      window.once('ready-to-show', () => {
        if (window.isDestroyed()) return;
        readyAfterMs = elapsedMs();
        const bounds = window.getBounds();
        analytics.track('display', {
          window_width: windowWidthBucket(bounds.width),
          scale: scaleBucket(electron.screen.getDisplayMatching(bounds).scaleFactor),
          maximized: window.isMaximized(),
          fullscreen: window.isFullScreen(),
        });
      });
    },

    /** Adds to a page's event what only the back end knows. */
    completeProperties(event: string, properties: Record<string, unknown>) {
      if (event !== 'app_ready') return properties;
      const window = readyAfterMs === null ? null : durationBucket(readyAfterMs);
      return { ...properties, window };
    },
  };
}
