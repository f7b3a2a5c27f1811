/*
 * Holds the flight time estimates against known flights and against exact speeds for the jet
 * class. Each check builds points on a line, computes a vertical profile from them and times its
 * legs, so an error in the profile shows up here too. The last test runs time and distance against
 * each other and needs no reference values.
 */
import { NM_PER_DEGREE } from '@common/geo/lengths';
import { AIRCRAFT_CLASSES, type AircraftClass } from '@common/settings/aircraftClasses';
import { expect, test } from 'vitest';
import {
  distanceForFlightTime,
  flightMinutesForDistance,
  sumMinutes,
  timeLegs,
} from './flightTime';
import {
  builtinPerformance,
  CLASS_PROFILE_DEFAULTS,
  gradientsFromProfile,
} from './performance/performanceProfile';
import { usualGradients } from './performance/typeSpeeds';
import { computeVerticalProfile } from './profile/verticalProfile';

/**
 * The points lie on the equator, where a degree of longitude is as long as one of latitude, so the
 * distance converts by a plain division.
 */
const pointAt = (distanceNm: number, procedure?: 'approach') => ({
  ...{ id: '', via: '', constraint: null, procedure },
  ...{ latitude: 0, longitude: distanceNm / NM_PER_DEGREE },
});

/**
 * A type with built-in performance uses its own profile; otherwise the usual values for the class
 * apply, as they do without a type.
 */
const gradientsOf = (type: string | null, aircraftClass: AircraftClass) => {
  const known = type && builtinPerformance(type);
  return known ? gradientsFromProfile(known.profile) : usualGradients(aircraftClass, type);
};

/** What pilots take from lift-off to touchdown, as the mean of both directions, by the straight distance. */
test.each<[string, AircraftClass, string | null, number, number, number]>([
  ['Westray to Papa Westray', 'prop', null, 2, 1000, 2],
  ['An hour in a light aircraft', 'prop', null, 105, 6500, 60],
  ['Jersey to Guernsey', 'turboprop', null, 21, 3000, 11],
  ['Jersey to Guernsey', 'jet', 'E190', 21, 3000, 11],
  ['Jersey to Guernsey', 'jet', null, 21, 3000, 11],
  ['San Francisco to Oakland', 'jet', 'B737', 34, 5000, 12],
  ['St Maarten to Saba', 'turboprop', 'DHC6', 28, 3000, 15],
  ['Toronto to Ottawa', 'turboprop', 'DH8D', 196, 23_000, 45],
  ['Honolulu to Maui', 'jet', null, 90, 15_000, 22],
  ['Frankfurt to Munich', 'jet', 'A319', 162, 21_000, 39],
  ['Frankfurt to Munich', 'jet', null, 162, 21_000, 39],
  ['Frankfurt to London', 'jet', 'A320', 353, 34_000, 65],
  ['New York to Los Angeles', 'jet', 'A321', 2145, 34_000, 305],
  ['New York to Los Angeles', 'jet', null, 2145, 34_000, 305],
  ['Los Angeles to Sydney', 'jet', 'B77W', 6507, 34_000, 815],
])('%s by %s (%s): %d nm at %d ft take %d minutes', (_, cls, type, nm, cruiseFt, minutes) => {
  const gradients = gradientsOf(type, cls);
  const profile = computeVerticalProfile([pointAt(0), pointAt(nm)], cruiseFt, gradients);
  const taken = sumMinutes(timeLegs(gradients, profile));
  // The margin is 4 minutes plus 2 percent: about 4 for the hop to Papa Westray, about 20 for the
  // 815 minutes to Sydney.
  expect(Math.abs(taken - minutes)).toBeLessThan(4 + 0.02 * minutes);
});

test('jets are slow down low and on an approach, and take their time to line up without one', () => {
  const { jet } = CLASS_PROFILE_DEFAULTS;
  const fly = (cruiseFt: number, procedure?: 'approach') => {
    const points = [pointAt(0), pointAt(185, procedure), pointAt(200)];
    // Drops the first entry, so the list begins with the climb.
    return timeLegs(jet, computeVerticalProfile(points, cruiseFt, jet)).slice(1);
  };
  expect(fly(9000).map(({ groundSpeedKt }) => groundSpeedKt)).toEqual([250, 250, 250, 250]);
  const [climb, cruise] = fly(20_000);
  // Equal distances at 250 and 300 kt average about 272.7 kt, not 275, because more time is spent
  // at the slower speed.
  expect(climb?.groundSpeedKt).toBeCloseTo(2 / (1 / 250 + 1 / 300));
  expect(cruise?.groundSpeedKt).toBe(450);
  // The last 15 nm take 3.6 minutes at 250 kt plus 4 for lining up, so 7.6. On an approach they
  // take about 5.3 at 170 kt, with nothing added.
  expect(fly(20_000).at(-1)?.minutes).toBeCloseTo((15 / 250) * 60 + 4);
  expect(fly(20_000, 'approach').at(-1)?.minutes).toBeCloseTo((15 / 170) * 60);
});

test('time and distance belong together for every class', () => {
  for (const aircraftClass of AIRCRAFT_CLASSES) {
    const gradients = CLASS_PROFILE_DEFAULTS[aircraftClass];
    const minutes = flightMinutesForDistance(333, aircraftClass, gradients);
    const distanceNm = distanceForFlightTime(minutes, aircraftClass, gradients);
    // Going to minutes and back may lose less than 1 nm of the 333.
    expect(Math.abs(distanceNm - 333)).toBeLessThan(1);
    // Round the field.
    expect(flightMinutesForDistance(0, aircraftClass, gradients)).toBeGreaterThan(3);
  }
});
