import { useMap } from '@app/map/MapContext';
import { observeSizes } from '@app/ui/observeSizes';
import { pageRect } from '@app/ui/pagePixels';
import { screenOf } from '@app/ui/panels/docks';
import { setRootVariable } from '@app/ui/panels/setRootVariable';
import { type RefObject, useEffect, useRef } from 'react';

/** The row of the map's scale and credits below the strip, and a gap above it. */
const AROUND_PX = 40;
const GAP_PX = 8;
const COMPASS_WIDTH_PX = 86;

/**
 * Tells what floats above the docked strip how high it reaches, and lifts the compass where the strip
 * leaves no room beside it. The strip grows with its taxi guidance, and in a narrow place. The answer
 * goes to the element in which it is centred.
 */
export function useStripRoom(isDocked: boolean): RefObject<HTMLDivElement | null> {
  const map = useMap();
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const root = screenOf(map);
    const room = place.current;
    const strip = room?.firstElementChild;
    if (!isDocked || !root || !room || !strip) return;
    const tell = (reachPx: number | null, liftPx: number | null) => {
      setRootVariable(root, '--map-strip-reach', reachPx === null ? '' : `${reachPx}px`);
      setRootVariable(root, '--map-compass-lift', liftPx === null ? '' : `${liftPx}px`);
    };
    const stop = observeSizes([room, strip], () => {
      const { left, height } = pageRect(strip);
      const besidePx = left - pageRect(room).left;
      const isBeside = besidePx >= COMPASS_WIDTH_PX + GAP_PX;
      tell(Math.round(height) + AROUND_PX, isBeside ? null : Math.round(height) + GAP_PX);
    });
    return () => {
      stop();
      tell(null, null);
    };
  }, [map, isDocked]);
  return place;
}
