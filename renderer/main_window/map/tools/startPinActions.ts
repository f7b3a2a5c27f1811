import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

interface StartPinOptions {
  /** Goes to the pin; otherwise the map stays where it is. */
  fly?: boolean;
  heading?: number;
}

interface StartPinActions {
  /** Lets the next flight start at a free point: the middle of the map where none is given. */
  placeStartPin: (place?: Position, options?: StartPinOptions) => void;
}

export function createStartPinActions(_map: MapLibreMap): StartPinActions {
  // Places nothing yet.
  return { placeStartPin: () => undefined };
}
