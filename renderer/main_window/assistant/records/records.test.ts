/*
 * Checks the shapers of briefings, gates and logbook flights against small inputs that state
 * little more than the facts a case is about. Briefings run through a table of partial plans,
 * while gates and flights have tests of their own. Where toMatchObject compares, only the fields
 * named count, so a record may gain others without breaking a case.
 */
import { testOfp } from '@app/planner/simbrief/testOfp';
import { testLanding } from '@app/simlink/landing/testLanding';
import { testFlight } from '@app/simlink/logbook/testFlight';
import type { AirportStartupLocation } from '@common/airports/airportData';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { expect, test } from 'vitest';
import { shapeSimbriefBriefing } from './briefing';
import { listGatesForAssistant } from './gates';
import { shapeLogbookFlight } from './logbookFlight';

// A row overrides part of the test plan and names the fields to look at. 7380 seconds and '2:03'
// both make 123 minutes, and 0370 in the step climbs is in hundreds of feet, hence 37_000.
test.each<[plan: Partial<SimbriefOfp>, briefed: object]>([
  [{}, { flight: null, alternate: null, route: null, weight_unit: 'lbs', block_time_min: null }],
  [{ general: { icao_airline: 'BAW', flight_number: '117' } }, { flight: 'BAW117' }],
  [{ times: { est_block: '7380', est_time_enroute: '2:03' } }, { block_time_min: 123 }],
  [{ times: { est_block: '', est_time_enroute: '2:03' } }, { time_enroute_min: 123 }],
  [{ general: { initial_altitude: '', cruise_mach: '0.78' } }, { cruise_mach: 0.78 }],
  [{ params: { units: 'kgs' }, fuel: { plan_ramp: '4968' } }, { weight_unit: 'kg' }],
  [{ params: { time_generated: '1767342612' } }, { generated: '2026-01-02T08:30:12.000Z' }],
  [
    { general: { stepclimb_string: 'EKZH/0350/ABSUN/0370/NVK/FL390' } },
    { step_climbs: [{ at: 'ABSUN', altitude_ft: 37_000 }] },
  ],
])('a briefing says what SimBrief knows, and null for the rest: %o', (plan, briefed) => {
  expect(shapeSimbriefBriefing(testOfp(plan))).toMatchObject(briefed);
});

/**
 * The cast allows a stand with just the four fields that the listing reads.
 */
const stand = (name: string, icaoWidthCode?: string, airlines?: string[]) =>
  ({ name, icaoWidthCode, operationType: 'airline', airlines }) as AirportStartupLocation;

test('gates that an aircraft fits come the smallest first, without those of unknown size', () => {
  const stands = [stand('A1', 'F'), stand(' A2 ', 'C', ['BAW']), stand('A3'), stand('B1', 'D')];
  const list = (filters: object) =>
    listGatesForAssistant(stands, filters).gates.map(({ gate, name }) => `${gate} ${name}`);
  // A2, B1 and A1 have the sizes C, D and F, so they come in that order, and A3 drops out for want
  // of a size. The numbers are still the places in the airport's list: 2, 4, 1.
  expect(list({ fits_size: 'C' })).toEqual(['2 A2', '4 B1', '1 A1']);
  expect(list({ search: 'a' })).toEqual(['1 A1', '2 A2', '3 A3']);
  expect(list({ airline: 'baw' })).toEqual(['2 A2']);
  expect(list({ use: 'cargo' })).toEqual([]);
});

test('of many gates a few are listed, and the others counted', () => {
  // The first stand gets an empty size code, which has to be counted as unknown; the other 299 are
  // C.
  const stands = Array.from({ length: 300 }, (_, index) => stand(`${index}`, index ? 'C' : ''));
  const { gates, ...counts } = listGatesForAssistant(stands, {});
  expect(gates).toHaveLength(25);
  expect(counts).toMatchObject({
    gates_matching: 300,
    gates_total: 300,
    summary: { by_size: { unknown: 1, C: 299 }, by_use: { airline: 300 } },
  });
  expect(listGatesForAssistant(stands, { limit: 100 }).gates).toHaveLength(100);
});

test('a flight is told with its last landing, or with all of them', () => {
  const landing = { ...testLanding, peakG: 1.2349, pitchDeg: 3.456 };
  const flight = testFlight({ fuelStartKg: 100, landing, landingCount: 2 });
  expect(shapeLogbookFlight(flight)).toMatchObject({
    started: '2026-01-02T08:30:12.000Z',
    block_time_min: 90,
    distance_nm: 80,
    fuel_burned_kg: null,
    landing: { peak_g: 1.23, pitch_deg: 3.5, runway: { runway: '04R' } },
    landing_count: 2,
  });
  // 100 less 61.4 is 38.6, which rounds to 39. Above, the burn was null for want of the fuel at
  // the end.
  const detail = shapeLogbookFlight({ ...flight, fuelEndKg: 61.4 }, [landing, landing]);
  expect(detail).toMatchObject({ fuel_burned_kg: 39, landings: [{}, {}] });
  // The two forms exclude each other: with the full list, the single landing must be gone.
  expect(detail).not.toHaveProperty('landing');

  // Without rate and rating the landing no longer counts as measured. So peak_g has to be null
  // although the report still holds 1.2349, while the airport stays known.
  const unseen = { ...landing, touchdownRateFpm: null, rating: null };
  expect(shapeLogbookFlight({ ...flight, landing: unseen })).toMatchObject({
    landing: { rating: null, touchdown_rate_fpm: null, peak_g: null, runway: { airport: 'EKZH' } },
  });
});
