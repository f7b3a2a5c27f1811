import type { StartPosition } from '@app/stores/startPosition';

export const RUNWAY_START_MODES = ['threshold', 'approach', 'tow'] as const;
export type RunwayStartMode = (typeof RUNWAY_START_MODES)[number];

export const APPROACH_DISTANCE_PRESETS_NM = [1, 2, 3, 5, 8, 10, 15, 20];
const DEFAULT_APPROACH_DISTANCE_NM = 3.5;

export function runwayStartMode({ approachDistanceNm, towType }: StartPosition): RunwayStartMode {
  if (approachDistanceNm !== undefined) return 'approach';
  return towType ? 'tow' : 'threshold';
}

/** The start in another mode; choosing the same one again takes back what was set for it. */
export const inRunwayStartMode = (start: StartPosition, mode: RunwayStartMode): StartPosition => ({
  ...start,
  approachDistanceNm: mode === 'approach' ? DEFAULT_APPROACH_DISTANCE_NM : undefined,
  towType: mode === 'tow' ? 'winch' : undefined,
});
