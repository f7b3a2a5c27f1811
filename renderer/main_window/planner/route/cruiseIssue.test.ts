/*
 * Runs cruiseIssue over a table of planned levels and checks its message and, where a row asks for
 * it, the level offered instead. Each row becomes a flight from LSZS to LIPB in a prop aircraft
 * without procedures, and varies who chose the level, the ground, the aircraft's limit and the
 * airway's band.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { TFunction } from 'i18next';
import { expect, test } from 'vitest';
import { CLASS_PROFILE_DEFAULTS } from '../performance/performanceProfile';
import { cruiseIssue } from './cruiseIssue';

/**
 * Drops the common start of the key and appends the values, so cruiseBelowFloor with a level of
 * 13,500 ft reads "BelowFloor 13,500 ft".
 */
const t = ((key: string, values: object = {}) =>
  [key.replace('planBuilder.cruise', ''), ...Object.values(values)].join(
    ' ',
  )) as unknown as TFunction;

/**
 * Both ends lie on one latitude, and longitudes 9 and 12 make the flight eastbound, which is why
 * odd levels are wanted.
 */
const end = (icao: string, longitude: number) => ({ icao, name: icao, latitude: 47, longitude });
const OPEN = { minFt: null, maxFt: null };

// Over ground that asks for 10,500 ft, 9,000 ft is an issue for the planner but not for a pilot.
// The ground still shapes what a pilot is offered: 8,000 ft is merely called even, yet the
// proposal is 11,000 ft, as 9,000 ft would be too low.
test.each([
  // The planner's own level, and the pilot's, over ground that asks for as much.
  { by: 'planner', ft: 11_000, groundFt: 13_500, says: 'BelowFloor 13,500 ft', adjustedFt: null },
  { by: 'planner', ft: 9000, groundFt: 10_500, says: 'BelowFloor 10,500 ft', adjustedFt: 11_000 },
  { by: 'pilot', ft: 9000, groundFt: 10_500, says: undefined },
  { by: 'pilot', ft: 8000, groundFt: 10_500, says: 'OddLevels', adjustedFt: 11_000 },
  // No odd level clears the ground and is within reach.
  { by: 'pilot', ft: 12_000, groundFt: 12_000, maximumFt: 12_500, says: undefined },
  // The planner takes an even one only where the route is too short for the odd ones.
  { by: 'planner', ft: 4000, says: undefined },
  { by: 'pilot', ft: 25_000, says: undefined },
  { by: 'pilot', ft: 99_000, says: 'AboveCeiling 11,000 ft', adjustedFt: 11_000 },
  {
    by: 'pilot',
    ft: 9000,
    levels: { minFt: 12_000, maxFt: null },
    says: 'AirwayFloor L1 12,000 ft',
  },
  {
    by: 'pilot',
    ft: 9000,
    levels: { minFt: null, maxFt: 7500 },
    says: 'AirwayCeiling V1 7,500 ft',
  },
])('says what is wrong with a level, and which would do: %j', (row) => {
  const { by, ft, groundFt = null, maximumFt = null, levels = OPEN, says, adjustedFt } = row;
  // A planner's row carries a suggestedLevel equal to the planned one and a pilot's row carries
  // null, which is what sets the two rows at 9,000 ft apart.
  const plan = {
    departure: end('LSZS', 9),
    arrival: end('LIPB', 12),
    procedures: {},
    cruiseAltitudeFt: ft,
    suggestedLevel:
      by === 'planner'
        ? {
            ft,
            usualFt: ft,
            aircraftType: null,
            aircraftClass: 'prop' as const,
            ceilingFt: maximumFt,
          }
        : null,
    result: { levels, levelSetters: { floor: 'L1', ceiling: 'V1' } },
  };
  const facts = {
    settings: { ...useSettingsStore.getState().planner, maxCruiseAltitudeFt: maximumFt },
    airports: [],
    aircraft: {
      isKnown: true,
      type: null,
      aircraftClass: 'prop' as const,
      ceilingFt: null,
      gradients: CLASS_PROFILE_DEFAULTS.prop,
    },
    groundFt,
  };
  const issue = cruiseIssue(plan, facts, t);
  expect(issue?.text).toBe(says);
  // A row without adjustedFt skips this check, whereas null demands that no other level is
  // offered.
  if (adjustedFt !== undefined) expect(issue?.adjustedFt).toBe(adjustedFt);
});
