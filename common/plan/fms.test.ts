/*
 * Checks the reader and the writer of `.fms` files against each other and against literal text.
 * One complete plan serves as the pattern: it is written, read back and compared, and the tests of
 * special cases copy it with a few fields changed. Texts that the writer is not asked for, such as
 * the older version and broken rows, are put together by hand and only read.
 */
import { describe, expect, it } from 'vitest';
import type { FmsPlan, FmsPlanWaypoint } from './fmsPlan';
import { readFms } from './readFms';
import { writeFms1100 } from './writeFms';

const point = (text: string): FmsPlanWaypoint => {
  // The order is that of a row in version 1100. Fields are parted by exactly one space, and an
  // altitude or coordinate left out would become NaN, as only the first three have defaults.
  const [type = '', id = '', via = '', altitude, latitude, longitude] = text.split(' ');
  return {
    type: Number(type),
    id,
    via,
    altitude: Number(altitude),
    latitude: Number(latitude),
    longitude: Number(longitude),
  };
};

/**
 * Has every optional procedure field set, and waypoints of four types, so that the round trip
 * would show the loss of any of them.
 */
const PLAN: FmsPlan = {
  version: 1100,
  cycle: '2505',
  departure: { icao: 'EDDF', runway: '25C', sid: 'OBOK1M', sidTransition: 'OBOKA' },
  arrival: {
    icao: 'EGLL',
    runway: '27R',
    star: 'LOGA2H',
    starTransition: 'LOGAN',
    approach: 'I27R',
    approachTransition: 'LAM',
  },
  waypoints: [
    '1 EDDF ADEP 364 50.033306 8.570456',
    '11 OBOKA DRCT 36000 50.95 6.7',
    '3 COA UL607 36000 51.347933 3.355361',
    '28 +51.000_+002.000 DRCT 36000 51 2',
    '1 EGLL ADES 83 51.4775 -0.461389',
  ].map(point),
};

describe('.fms files', () => {
  it('give back the plan that was written', () => {
    const text = writeFms1100(PLAN);
    expect(text.split('\n').slice(0, 5)).toEqual([
      'I',
      '1100 Version',
      'CYCLE 2505',
      'ADEP EDDF',
      'DEPRWY RW25C',
    ]);
    // Altitudes gain six decimals in the file, yet 364.000000 must come back as the number 364.
    expect(text).toContain('\nNUMENR 5\n1 EDDF ADEP 364.000000 50.033306 8.570456\n');
    expect(readFms(text)).toEqual({ success: true, data: PLAN });
    // Trailing blanks and Windows line ends must make no difference.
    expect(readFms(text.replaceAll('\n', ' \r\n'))).toEqual({ success: true, data: PLAN });
  });

  it('name procedures only where the simulator can load them, and no ocean track', () => {
    // Without a runway or an approach, the arrival can't keep its STAR, though the plan still
    // names one; the SID does stay without its runway.
    const text = writeFms1100({
      ...PLAN,
      departure: { ...PLAN.departure, runway: null },
      arrival: { ...PLAN.arrival, runway: null, approach: undefined },
      waypoints: [point('11 5020N NATA 36000 50 -20')],
    });
    expect(text).not.toMatch(/RWY|STAR|APP|NAT/);
    expect(text).toContain('SID OBOK1M\n');
    // With false as the second argument, even a plan that has both runways is written without them
    // and without procedures.
    expect(writeFms1100(PLAN, false)).not.toMatch(/RWY|SID|STAR|APP/);

    // An approach that names no runway is enough for the STAR to be written again.
    const circling = { ...PLAN.arrival, runway: null, approach: 'VORA' };
    expect(writeFms1100({ ...PLAN, arrival: circling })).toContain(
      'ADES EGLL\nSTAR LOGA2H\nSTARTRANS LOGAN\nAPP VORA\n',
    );
  });

  it("name today's cycle where that of the plan is not known", () => {
    const plan = { ...PLAN, cycle: null };
    // Months count from 0, so this is 23 January 2026, one day after the first cycle of that year
    // took effect.
    expect(writeFms1100(plan, true, Date.UTC(2026, 0, 23))).toContain('\nCYCLE 2601\n');
  });

  it('of older versions have runways among their fixes', () => {
    // These rows have no `via` column. The first runway belongs to the departure and the second to
    // the arrival, although a fix comes after it.
    const rows = ['1 KAAA', '11 RW27', '11 FIX1', '3 VOR', '11 RW09', '11 FIX2', '1 KBBB'];
    const text = ['A', '3 version', '1', '6', ...rows.map((row) => `${row} 0 47.5 -122`)];
    const reading = readFms(text.join('\n'));
    expect(reading.data).toMatchObject({
      version: 3,
      departure: { icao: 'KAAA', runway: '27' },
      arrival: { icao: 'KBBB', runway: '09' },
    });
    // Both runway rows are gone, and so is FIX2, which stood behind the arrival runway. The
    // missing `via` is filled in: ADEP and ADES at the ends, DRCT between them.
    expect(reading.data?.waypoints.map(({ id, via }) => `${id} ${via}`)).toEqual([
      'KAAA ADEP',
      'FIX1 DRCT',
      'VOR DRCT',
      'KBBB ADES',
    ]);
  });

  it('keep a waypoint whose altitude can not be read, but none without a place on earth', () => {
    // FIX1 lacks only its altitude, which becomes 0; FIX2 has no latitude, and the 500 of FIX3 is
    // beyond the pole.
    const text =
      'I\n1100 Version\n11 FIX1 DRCT none 50 6\n11 FIX2 DRCT 0 none 6\n11 FIX3 DRCT 0 500 6';
    expect(readFms(text).data?.waypoints).toEqual([point('11 FIX1 DRCT 0 50 6')]);
  });

  // The second text has a good first line, so it gets past the header and fails at the version,
  // where the words are in the wrong order.
  it.each([
    ['RTE KJFKEGLL', 'Invalid FMS file: missing header'],
    ['I\nversion 1100', 'Invalid FMS file: missing version'],
  ])('are recognised by their first lines', (text, error) => {
    expect(readFms(text)).toEqual({ success: false, data: null, error });
  });
});
