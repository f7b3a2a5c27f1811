/*
 * Subscribes to the settings store and shows the new zoom as a percentage until 750 ms have passed
 * without another change.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { formatPercent } from '@app/units/formatNumber';
import { useEffect, useState } from 'react';

const ZOOM_INDICATOR_MS = 750;

/** Shows the interface's zoom for a moment when it changes. */
export function ZoomIndicator() {
  // Null while there is nothing to show.
  const [zoomLevel, setZoomLevel] = useState<number | null>(null);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = useSettingsStore.subscribe((now, before) => {
      // The store tells of changes to other settings too, and those must not bring the indicator
      // up.
      if (now.appearance.zoomLevel === before.appearance.zoomLevel) return;
      setZoomLevel(now.appearance.zoomLevel);
      // Starts the time anew, so a run of quick steps stays in view until 750 ms after the last
      // one.
      clearTimeout(timer);
      timer = setTimeout(() => setZoomLevel(null), ZOOM_INDICATOR_MS);
    });
    return () => {
      unsubscribe();
      // A timer left running would still set the state after the unmount.
      clearTimeout(timer);
    };
  }, []);

  return (
    <div
      role="status"
      className="pointer-events-none fixed inset-x-0 top-2 z-70 flex justify-center"
    >
      {zoomLevel !== null && (
        <span className="rounded-md border bg-popover px-3 py-1.5 text-lg font-semibold shadow-md">
          {formatPercent(zoomLevel * 100)}
        </span>
      )}
    </div>
  );
}
