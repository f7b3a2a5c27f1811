/*
 * Splits a ground state into a condition and an intensity for two separate choices, and joins them
 * again. Both directions read the same table, so they can't drift apart.
 */
import type { TERRAIN_STATES } from '@common/sim/flightInit';

type TerrainState = (typeof TERRAIN_STATES)[number];

/**
 * The order is that of the columns in STATES; changing one without the other would give wrong
 * states.
 */
export const TERRAIN_INTENSITIES = ['light', 'medium', 'heavy'] as const;
type TerrainIntensity = (typeof TERRAIN_INTENSITIES)[number];

/** What lies on the ground, for each intensity in turn. */
const STATES = {
  dry: ['dry', 'dry', 'dry'],
  wet: ['lightly_wet', 'medium_wet', 'very_wet'],
  puddles: ['lightly_puddly', 'medium_puddly', 'very_puddly'],
  snow: ['lightly_snowy', 'medium_snowy', 'very_snowy'],
  ice: ['lightly_icy', 'medium_icy', 'very_icy'],
  mix: ['lightly_snowy_and_icy', 'medium_snowy_and_icy', 'very_snowy_and_icy'],
} as const satisfies Record<string, readonly [TerrainState, TerrainState, TerrainState]>;

type TerrainCondition = keyof typeof STATES;
/**
 * Follows the order in which the rows of STATES are written.
 */
export const TERRAIN_CONDITIONS = Object.keys(STATES) as TerrainCondition[];

export const terrainState = (
  condition: TerrainCondition,
  intensity: TerrainIntensity,
): TerrainState => STATES[condition][TERRAIN_INTENSITIES.indexOf(intensity)] ?? 'dry';

/** Dry ground has no intensity, so that the next condition begins with the medium one. */
export function terrainConditionOf(state: TerrainState) {
  for (const condition of TERRAIN_CONDITIONS) {
    const states: readonly TerrainState[] = STATES[condition];
    // A state that isn't in the row gives index -1 and so no intensity, and the search goes on.
    // For very_icy, the ice row gives 2, which is heavy.
    const intensity = TERRAIN_INTENSITIES[states.indexOf(state)];
    if (condition !== 'dry' && intensity) return { condition, intensity };
  }
  return { condition: 'dry', intensity: 'medium' } as const;
}
