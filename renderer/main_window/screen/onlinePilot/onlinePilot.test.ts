/*
 * Checks how an online pilot's progress between two airports is worked out and how a filed plan
 * reaches the planner. One pilot with one filed plan is the base, and the tests spread it and
 * replace only what they are about. The progress tests call a function on plain positions, while
 * the plan tests can go through the real planner store, which is put back to its initial state
 * before each of them.
 */
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import type { OnlinePilot, OnlinePilotPlan } from '@app/stores/onlineRecords';
import type { AirportSummary } from '@common/airports/airport';
import { destinationPoint } from '@common/geo/greatCircle';
import { beforeEach, describe, expect, test } from 'vitest';
import { onlinePilotProgress } from './onlinePilotProgress';
import { pilotFlight } from './pilotFlight';

const frankfurt = { latitude: 50, longitude: 8 };
/**
 * Placed by bearing and distance, so that a point n nm along bearing 140 has 1000 - n nm left and
 * n / 10 percent behind it.
 */
const athens = destinationPoint(frankfurt, 140, 1000);
const airports = [
  { icao: 'EDDF', icaoCode: null, name: 'Frankfurt', ...frankfurt },
  { icao: 'LGAV', icaoCode: null, name: 'Athens', ...athens },
] as AirportSummary[];

const filed: OnlinePilotPlan = {
  flightRules: 'IFR',
  aircraft: 'A320',
  departure: 'EDDF',
  arrival: 'LGAV',
  alternate: null,
  cruiseAltitudeFt: 35_000,
  route: '+ANEKI7L/25C ANEKI Y163 NATOR/N0450F350 DCT',
};
const pilot: OnlinePilot = {
  ...{ network: 'ivao', id: 7, callsign: 'DLH7', name: '', transponder: null, headingDeg: 140 },
  ...{ ...frankfurt, altitudeFt: 35_000, groundspeedKts: 440, onGround: false },
  flightPlan: filed,
};

describe('a flight of 1000 nm', () => {
  // The rows sit close to the limits. On the ground 14 nm is past the 10 nm around an airport, and
  // 994 leaves 6. In the air, 30 flown or 30 left is within 40 nm and wins over the cruise
  // altitude. 34,500 ft is just 500 below the filed 35,000 and still counts as cruising; at 34,400
  // the nearer airport decides.
  test.each([
    [1, 'on the ground', 'departing'],
    [14, 'on the ground', 'unknown'],
    [994, 'on the ground', 'arrived'],
    [30, 35_000, 'departed'],
    [100, 34_400, 'climbing'],
    [100, 34_500, 'cruising'],
    [600, 34_400, 'descending'],
    [970, 35_000, 'arriving'],
  ])('after %d nm at %s is %s', (flownNm, altitude, phase) => {
    const onGround = typeof altitude === 'string';
    const there = {
      ...pilot,
      ...destinationPoint(frankfurt, 140, flownNm),
      ...{ onGround, altitudeFt: onGround ? 300 : altitude },
    };
    const progress = onlinePilotProgress(there, frankfurt, athens);
    expect(progress).toMatchObject({ phase, percent: Math.round(flownNm / 10) });
    expect(progress.remainingNm).toBeCloseTo(1000 - flownNm);
  });
});

test('what is not known, or says nothing on a round trip, is not worked out', () => {
  const nothing = { flownNm: null, remainingNm: null, percent: null };
  // Altitude against the filed cruise needs no airports, so the phase is still known.
  expect(onlinePilotProgress(pilot, null, null)).toEqual({ ...nothing, phase: 'cruising' });
  const local = { ...filed, arrival: 'EDDF', cruiseAltitudeFt: null };
  const trip = { ...pilot, onGround: true, flightPlan: local };
  expect(onlinePilotProgress(trip, frankfurt, frankfurt)).toEqual({ ...nothing, phase: 'unknown' });
});

describe('a filed plan', () => {
  const builder = () => usePlanBuilderStore.getState();
  // The second argument replaces the state instead of merging into it, so nothing of an earlier
  // plan stays.
  beforeEach(() => usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true));

  test('is taken over whole, and keeps the one before it once', () => {
    const [home, there] = [
      { icao: 'EDDM', name: '', latitude: 48, longitude: 11 },
      { icao: 'LOWI', name: '', latitude: 47, longitude: 11 },
    ];
    builder().planFlight({ departure: home, arrival: there, routeText: 'OUT IN' });
    const flight = pilotFlight(pilot, airports);
    if (flight) builder().planFlight(flight);
    expect(builder()).toMatchObject({
      departure: { icao: 'EDDF' },
      arrival: { icao: 'LGAV' },
      routeText: 'ANEKI7L ANEKI Y163 NATOR/N0450F350 DCT',
      cruiseAltitudeFt: 35_000,
      routeSource: 'ivao',
      isOpen: true,
    });
    expect(builder().previousPlans.map(({ routeText }) => routeText)).toEqual(['OUT IN']);
  });

  test('without a route goes straight, and needs two airports', () => {
    const direct = { ...pilot, flightPlan: { ...filed, route: '' } };
    expect(pilotFlight(direct, airports)?.routeText).toBe('DCT');
    // Without the first airport only the arrival is found.
    expect(pilotFlight(pilot, airports.slice(1))).toBeNull();
    expect(pilotFlight({ ...pilot, flightPlan: null }, airports)).toBeNull();
  });
});
