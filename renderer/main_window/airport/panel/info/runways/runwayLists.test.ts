/*
 * Checks the runway list helpers: the order and subset by use, the landing distance behind a
 * displaced threshold, and the grouping of localizers by runway end. Runways are built from a name
 * pair and a length, so a case needs no real coordinates. Results are reduced to short strings of
 * names, which keeps the expected values readable in the tables.
 */
import { testNavaid } from '@app/map/navigation/testNavaids';
import type { AirportRunway } from '@common/airports/airportData';
import type { Navaid } from '@common/nav/navaid';
import { expect, test } from 'vitest';
import {
  activeRunwaySubset,
  activeRunwaysFirst,
  ilsByRunwayEnd,
  landingDistanceAvailableFt,
} from './runwayLists';

/** A runway of so many metres. */
const runway = (names: string, metres = 3000, displacedM = 0) => {
  // The first end sits at latitude 0 and the second due north of it; 3000 m becomes about 0.027
  // degrees. Only the first end can have a displaced threshold.
  const [first, second] = names.split('/');
  const length = metres / 111_195;
  return {
    ends: [
      { name: first, latitude: 0, longitude: 0, dthr_length: displacedM },
      { name: second, latitude: length, longitude: 0, dthr_length: 0 },
    ],
  } as AirportRunway;
};
const namesOf = (runways: readonly AirportRunway[] | null) =>
  runways?.map(({ ends }) => ends[0].name).join(' ') ?? null;

// The subset is null both when nothing is in use and when every end is, since a cut would then
// show nothing or change nothing.
test.each([
  ['25L', '07L 07R 18', '07L'],
  ['18', '18 07L 07R', '18'],
  ['', '07L 07R 18', null],
  ['25L 07L 25R 07R 18 36', '07L 07R 18', null],
])('with "%s" in use, the list is %s, or %s alone', (ends, all, subset) => {
  const runways = [runway('07L/25L'), runway('07R/25R'), runway('18/36')];
  // Splitting an empty string yields one empty name, which the filter drops so that the set is
  // really empty.
  const inUse = new Set(ends.split(' ').filter(Boolean));
  expect(namesOf(activeRunwaysFirst(runways, inUse))).toBe(all);
  expect(namesOf(activeRunwaySubset(runways, inUse))).toBe(subset);
});

test.each([
  [3000, 300, 2700],
  [3000, -5, 3000],
  [300, 400, 0],
])('of %d m with a threshold moved by %d m, %d m are left to land on', (metres, moved, left) => {
  // A precision of -1 accepts a difference below 5 ft, which absorbs the rounding of the great
  // circle distance.
  expect(landingDistanceAvailableFt(runway('09/27', metres, moved), 0)).toBeCloseTo(
    left / 0.3048,
    -1,
  );
});

// OEV has no glide slope of its own ident and must not borrow that of OEJ on the same runway.
// Runways 8 and 08 meet under one key, and the aids of EDDM are left out.
test('each end has all its localizers, each with its own glide slope', () => {
  const aid = (id: string, associatedRunway: string, associatedAirport = 'LOWI'): Navaid =>
    testNavaid({ id, associatedRunway, associatedAirport });
  const found = ilsByRunwayEnd(
    {
      ils: [aid('OEV', '26'), aid('OEJ', '26'), aid('IJGN', '8'), aid('IMNE', '26', 'EDDM')],
      gs: [aid('OEJ', '26'), aid('IJGN', '08'), aid('IMNE', '26', 'EDDM')],
    },
    ['LOWI'],
  );
  const idents = [...found].map(([end, ils]) => [
    end,
    ...ils.map(({ localizer, glideSlope }) => `${localizer.id} ${glideSlope?.id ?? '-'}`),
  ]);
  expect(idents).toEqual([
    ['26', 'OEV -', 'OEJ OEJ'],
    ['08', 'IJGN IJGN'],
  ]);
});
