/*
 * Checks the exported file names and contents against literal text, format by format. Most cases
 * share one route of six points and one set of procedures that join it at A and C, so the same
 * plan can be compared across formats. Small helpers build a plan from short strings, render it
 * and pick out the waypoint rows.
 */
import type { FmsPlan } from '@common/plan/fmsPlan';
import { describe, expect, it, test } from 'vitest';
import { procedure } from '../procedures/testProcedures';
import { renderExport } from './renderExport';

/** A plan written as its points, each with how it is reached. */
const plan = (...route: string[]): FmsPlan => ({
  version: 1100,
  cycle: '2601',
  departure: { icao: 'EDDB', runway: '25C' },
  arrival: { icao: 'LEMD', runway: '27' },
  waypoints: ['ADEP EDDB', ...route, 'ADES LEMD'].map((text) => {
    // "AW1 X" becomes the point X reached by AW1.
    const [via = '', id = ''] = text.split(' ');
    return { type: 11, id, via, altitude: 36_000, latitude: 50, longitude: 10 };
  }),
});
const ROUTE = plan('DRCT A', 'AW1 X', 'AW1 B', 'NATC C');
const PROCEDURES = {
  sid: procedure('SID S1X 25C A: ONE A'),
  star: procedure('STAR T1Y: C GATE'),
  approach: procedure('APPROACH I27 - GATE: GATE'),
};
/**
 * The cruise altitude is deliberately uneven: 36,050 ft must come out as FL360, rounded down to
 * whole hundreds.
 */
const content = (format: Parameters<typeof renderExport>[0], of = ROUTE, procedures = {}) =>
  renderExport(format, { plan: of, procedures, cruiseAltitudeFt: 36_050 }).content;
/**
 * Keeps lines made of a number, two words and another number, which leaves out the header.
 */
const rows = (text: string) => text.split('\n').filter((line) => /^\d+ \w+ \w+ \d/.test(line));

test.each([
  ['xplane', ' my plan-1! ', 'MYPLAN-1.fms'],
  ['flightfactorBoeing', 'MYPLAN-1', 'MYPLAN-1FF.fms'],
  ['jardesign', '   ', 'EDDBLEMD.txt'],
  ['flightfactorA320', 'MINE', 'corte.in'],
] as const)('%s names the file "%s" %s', (format, typedName, filename) => {
  // The blank name has nothing left once cleaned, so the airports name the file; corte.in ignores
  // the typed name.
  const input = { plan: ROUTE, procedures: {}, cruiseAltitudeFt: null, typedName };
  expect(renderExport(format, input).filename).toBe(filename);
});

describe('X-Plane', () => {
  it('gets procedures by name, without the fixes where they join', () => {
    const text = content('xplane', ROUTE, PROCEDURES);
    expect(text).toContain('SID S1X\nSIDTRANS A\n');
    expect(text).toContain('DESRWY RW27\nSTAR T1Y\nAPP I27\nAPPTRANS GATE\nNUMENR 4\n');
    // A ends the SID and C begins the STAR, so both go; two fixes and two airports make the 4 of
    // NUMENR.
    expect(rows(text).map((row) => row.split(' ')[1])).toEqual(['EDDB', 'X', 'B', 'LEMD']);
  });

  it('keeps the last fix where the level would go with it', () => {
    // A and C are both joining fixes here, so nothing would be left between the airports. C stays
    // and carries AW1 and 36000.
    const text = content('xplane', plan('DRCT A', 'AW1 C'), PROCEDURES);
    expect(rows(text)[1]).toMatch(/^11 C AW1 36000/);
  });

  it('keeps the fix where a STAR begins that it has no runway for', () => {
    const anywhere = { ...ROUTE, arrival: { icao: 'LEMD', runway: null } };
    const text = content('xplane', anywhere, { star: procedure('STAR T1Y: C GATE') });
    expect(text).not.toContain('T1Y');
    expect(rows(text).map((row) => row.split(' ')[1])).toEqual([
      'EDDB',
      'A',
      'X',
      'B',
      'C',
      'LEMD',
    ]);
  });

  it('is told every fix by the format without procedures', () => {
    const text = content('flightfactorBoeing', ROUTE, PROCEDURES);
    expect(text).not.toMatch(/SID|STAR|RWY/);
    expect(rows(text)).toHaveLength(6);
    // The plan reaches C by NATC, but the file says DRCT.
    expect(text).toContain('11 C DRCT 36000.000000');
  });
});

test.each([
  ['xplane', '28 +50.250_-008.755 DRCT'],
  ['flightfactorA320', 'DCT 5015N00845W DCT GHOST1'],
  ['garminGtn', ':F:N50150W008453:F:GHOST1:F:'],
] as const)('%s has its own form for a point without a name', (format, text) => {
  const route = plan('DRCT 50.25/-8.755', 'DRCT GHOST1');
  const places = { type: 28, latitude: 50.25, longitude: -8.755 };
  // Both points get the same position, but only the first has coordinates as its id. Its longitude
  // of 8.755 degrees is 8 degrees and 45.3 minutes: 00845W in one format, W008453 in the other.
  for (const point of route.waypoints.slice(1, -1)) Object.assign(point, places);
  expect(content(format, route)).toContain(text);
});

test.each([
  ['rotate', ROUTE, {}, 'EDDB SID A AW1 B DCT C STAR LEMD'],
  ['ixeg', plan(), {}, 'EDDB SID STAR LEMD'],
  ['flightfactorA320', ROUTE, PROCEDURES, 'RTE EDDBLEMD EDDB 25C S1X A AW1 B DCT C T1Y LEMD FL360'],
  ['flightfactorA320', plan(), {}, 'RTE EDDBLEMD EDDB 25C DCT LEMD FL360'],
  [
    'garminGtn',
    ROUTE,
    PROCEDURES,
    'FPN/RI:DA:EDDB:D:S1X.A:R:25C:F:A.AW1.B:F:C:AA:LEMD:A:T1Y(27O):AP:I27.GATE',
  ],
  ['garminGtn', plan(), {}, 'FPN/RI:F:EDDB:F:LEMD'],
] as const)('%s reads a route on one line', (format, of, procedures, line) => {
  expect(content(format, of, procedures)).toBe(`${line}\n`);
});
