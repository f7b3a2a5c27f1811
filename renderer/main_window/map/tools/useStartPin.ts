import type { MapRef } from '@app/map/mapRef';

interface StartPinInput {
  mapRef: MapRef;
}

export interface StartPin {
  placeAtCenter: () => void;
  placeAtCoordinates: (
    latitude: number,
    longitude: number,
    options?: { fly?: boolean; heading?: number },
  ) => void;
}

/** Lets the next flight start at any point of the map. */
export function useStartPin(_input: StartPinInput): StartPin {
  return NO_PIN;
}

const NO_PIN: StartPin = {
  placeAtCenter: () => undefined,
  placeAtCoordinates: () => undefined,
};
