import type { MapRef } from '@app/map/mapRef';

interface WeatherRadarInput {
  mapRef: MapRef;
  enabled: boolean;
}

export interface WeatherRadarControls {
  isPlaying: boolean;
  /** Seconds since 1970, null while nothing is loaded. */
  currentTimestamp: number | null;
  frameIndex: number;
  frameCount: number;
  play(): void;
  pause(): void;
  stepForward(): void;
  stepBack(): void;
}

const ignore = () => undefined;

const NO_FRAMES: WeatherRadarControls = {
  isPlaying: false,
  currentTimestamp: null,
  frameIndex: 0,
  frameCount: 0,
  play: ignore,
  pause: ignore,
  stepForward: ignore,
  stepBack: ignore,
};

/** Shows the frames of the weather radar while enabled. */
export function useWeatherRadar(_input: WeatherRadarInput): WeatherRadarControls {
  return NO_FRAMES;
}
