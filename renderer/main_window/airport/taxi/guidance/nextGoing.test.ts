/*
 * Checks as a table how `nextGoing` switches between arrival and departure, each row changing a
 * few facts of one common aircraft.
 */
import type { TaxiDirection } from '@common/app/flightStrip';
import { expect, test } from 'vitest';
import { type AircraftFacts, nextGoing } from './nextGoing';

/**
 * With these facts a standing aircraft keeps its direction, so a row's outcome comes from what it
 * overrides.
 */
const ON_A_TAXIWAY: AircraftFacts = {
  onGround: true,
  isBrakeSet: false,
  isAtStand: false,
  isPutThere: false,
  hasArrival: true,
  hasArrived: false,
  isDepartureChosen: false,
};

// Columns: case name, direction before, groundspeed, overridden facts, expected direction. At 8
// the stand is not yet looked at, since 1 or more counts as moving.
test.each<[string, TaxiDirection, number, Partial<AircraftFacts>, TaxiDirection]>([
  ['takes off', 'departure', 140, { onGround: false }, 'arrival'],
  ['is dropped onto its wheels by a launch', 'departure', 0, { onGround: false }, 'departure'],
  ['comes by a stand', 'arrival', 8, { isAtStand: true }, 'arrival'],
  ['stands at a stand', 'arrival', 0, { isAtStand: true }, 'departure'],
  ['has come to the end of its way', 'arrival', 0, { hasArrived: true }, 'departure'],
  ['waits on a taxiway', 'arrival', 0, { isBrakeSet: true }, 'arrival'],
  ['parks without a plan', 'arrival', 0, { isBrakeSet: true, hasArrival: false }, 'departure'],
  [
    'waits for its departure',
    'arrival',
    0,
    { isDepartureChosen: true, hasArrival: false },
    'departure',
  ],
  ['comes in before that', 'arrival', 0, { isDepartureChosen: true }, 'arrival'],
  ['begins another flight elsewhere', 'arrival', 0, { isPutThere: true }, 'departure'],
])('an aircraft that %s', (_case, going, groundspeed, facts, next) => {
  // Height stays 0, so off the ground speed alone decides: 140 exceeds 30 and gives arrival, 0
  // keeps departure.
  expect(nextGoing(going, { groundspeed, altitudeAGL: 0 }, { ...ON_A_TAXIWAY, ...facts })).toBe(
    next,
  );
});
