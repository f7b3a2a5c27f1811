import { useState } from 'react';
import type { ViewWindow } from './chartScales';
import { centreOf, placeView, zoomView } from './viewWindow';

export type ProfileView = ReturnType<typeof useProfileView>;

/** The stretch of the route that a chart shows: the whole of it again as soon as the rows change. */
export function useProfileView(rows: object, totalNm: number) {
  const [zoomed, setZoomed] = useState<{ rows: object; window: ViewWindow } | null>(null);

  // Several turns of the wheel can come between two frames, each on top of the one before.
  const change = (next: (current: ViewWindow | null) => ViewWindow | null) =>
    setZoomed((latest) => {
      const window = next(latest?.rows === rows ? latest.window : null);
      return window && { rows, window };
    });

  return {
    /** Null for the whole route. */
    window: zoomed?.rows === rows ? zoomed.window : null,
    zoomAround: (anchorNm: number, factor: number) =>
      change((current) => zoomView(current, totalNm, anchorNm, factor)),
    zoom: (factor: number) =>
      change((current) => {
        const centreNm = current ? centreOf(current) : totalNm / 2;
        return zoomView(current, totalNm, centreNm, factor);
      }),
    /** Where the window begins; its length stays. */
    moveTo: (fromNm: number) =>
      change((current) => current && placeView(fromNm, current.to - current.from, totalNm)),
    centreOn: (distanceNm: number) =>
      change((current) => {
        if (!current) return null;
        const spanNm = current.to - current.from;
        return placeView(distanceNm - spanNm / 2, spanNm, totalNm);
      }),
    showAll: () => setZoomed(null),
  };
}
