/*
 * Checks how the airport's frequencies and the online stations become one list of rows, how that
 * list is ordered and cut down to the live rows, and which X-Plane controllers remain beside it.
 * Small builders make the records, merge runs sorting, merging and live-first ordering in that
 * sequence, and written flattens the rows to text for comparison.
 */
import type { AtcRole, OnlineStation } from '@app/stores/onlineRecords';
import type { AirportFrequency } from '@common/airports/airportData';
import type { AtcController } from '@common/nav/atc';
import { expect, test } from 'vitest';
import {
  furtherFacilities,
  liveRowsFirst,
  liveRowsSubset,
  mergeFrequencyRows,
  sortFrequencies,
} from './frequencyRows';

const frequency = (type: AirportFrequency['type'], mhz: number): AirportFrequency => ({
  type,
  frequency: mhz,
  name: '',
});
const station = (role: AtcRole, mhz: string): OnlineStation => ({
  network: 'vatsim',
  callsign: `EDZZ_${role}`,
  name: '',
  frequency: mhz,
  role,
  atis: null,
});
const merge = (frequencies: AirportFrequency[], stations: OnlineStation[]) =>
  liveRowsFirst(mergeFrequencyRows(sortFrequencies(frequencies), stations));
/**
 * A dash stands for the side a row lacks: "DEL 121.9 -" has nobody online, "APP - 127.275" is a
 * station without a frequency of the airport.
 */
const written = (rows: ReturnType<typeof merge> | null) =>
  rows?.map(
    (row) => `${row.label} ${row.frequency?.frequency ?? '-'} ${row.station?.frequency ?? '-'}`,
  ) ?? null;

/**
 * TOWER stands twice so that one must be dropped. GROUND and DELIVERY share 121.9, so only the
 * kind can tell whose row the ground station takes.
 */
const FIELD = [
  frequency('TOWER', 118.7),
  frequency('GROUND', 121.9),
  frequency('DELIVERY', 121.9),
  frequency('TOWER', 118.7),
];

test('who is online comes first, and nobody is listed twice', () => {
  // 118.705 differs from 118.7 by 5 kHz, so the tower finds its row by kind alone.
  const rows = merge(FIELD, [station('TWR', '118.705'), station('GND', '121.900')]);
  expect(written(rows)).toEqual(['GND 121.9 121.900', 'TWR 118.7 118.705', 'DEL 121.9 -']);
  expect(written(liveRowsSubset(rows))).toHaveLength(2);
  expect(liveRowsSubset(merge(FIELD, []))).toBeNull();
});

test('a station takes its own frequency before another of its kind', () => {
  // The station fits 119.1 by kind, CTAF by frequency and the second tower by both, which wins.
  const towers = [frequency('TOWER', 119.1), frequency('TOWER', 123.9), frequency('CTAF', 123.9)];
  expect(written(merge(towers, [station('TWR', '123.900')]))).toEqual([
    'TWR 123.9 123.900',
    'TWR 119.1 -',
    'CTAF 123.9 -',
  ]);
  // DEPARTURE has no role to match, so the approach station takes that row by its frequency, and
  // the label changes from DEP to APP.
  const departure = [frequency('DEPARTURE', 120.15), frequency('APPROACH', 127.275)];
  expect(written(merge(departure, [station('APP', '120.150')]))).toEqual([
    'APP 120.15 120.150',
    'APP 127.275 -',
  ]);
  expect(written(merge(FIELD.slice(0, 1), [station('APP', '127.275')]))).toEqual([
    'APP - 127.275',
    'TWR 118.7 -',
  ]);
});

test('of the controllers of X-Plane, those remain whom the airport does not name', () => {
  const facility = (role: AtcController['role'], ...frequencies: number[]) =>
    ({ role, frequencies }) as AtcController;
  const facilities = [
    facility('del', 121.9),
    facility('twr', 133.1),
    facility('tracon', 125.1),
    facility('ctr', 128.15, 134.2),
    facility('ctr'),
  ];
  const roles = (frequencies: AirportFrequency[]) =>
    furtherFacilities(facilities, merge(frequencies, [])).map(({ role }) => role);
  // The tower is left out by its role, although 133.1 is not listed, and the second centre because
  // it has no frequency at all.
  expect(roles(FIELD)).toEqual(['tracon', 'ctr']);
  expect(roles([frequency('APPROACH', 127.275)])).toEqual(['del', 'ctr']);
});
