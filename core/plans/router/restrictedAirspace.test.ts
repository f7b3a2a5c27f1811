/*
 * Checks that an airspace across the date line slows only legs that really meet it, each flown
 * along one parallel.
 */
import type { LonLat } from '@common/geo/position';
import { expect, it } from 'vitest';
import { penaltyOfLeg, restrictedAirspacePenalties } from './restrictedAirspace';

/**
 * Two degrees wide; taken as plain numbers, it would span 358 and hold longitude 0, which the last
 * case rules out.
 */
const FIJI: LonLat[] = [
  [179, -18],
  [-179, -18],
  [-179, -17],
  [179, -17],
  [179, -18],
];

// From 178 to -178 both ends lie outside, so only crossed sides give 4; an end inside is enough by
// itself.
it.each([
  ['through it', 178, -178, 4],
  ['ending in it from the east', -178, -179.5, 4],
  ['ending in it from the west', 178, 179.5, 4],
  ['across the date line north of it', 178, -178, 1, -10],
  ['on the other side of the earth', -1, 1, 1],
])(
  'an airspace on the date line counts for a leg %s',
  (_name, from, to, penalty, latitude = -17.5) => {
    const airspace = { class: 'P', name: 'FIJI', lowerLimit: 'GND', upperLimit: 'UNL' } as const;
    const airspaces = restrictedAirspacePenalties([{ ...airspace, coordinates: FIJI }], 35_000, {
      P: 4,
    });
    const at = (longitude: number) => ({ latitude, longitude });
    expect(penaltyOfLeg(at(from), at(to), airspaces)).toBe(penalty);
  },
);
