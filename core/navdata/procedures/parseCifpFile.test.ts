/*
 * Tests how CIFP text becomes procedures, and how a single record becomes a leg. The first group
 * writes rows in a short notation, which row expands into full records and summary shrinks back to
 * one line per variant, so expectations can be compared as text. The second group starts from one
 * complete record and changes single fields by their number.
 */
import type { Procedure } from '@common/nav/procedures';
import { describe, expect, it } from 'vitest';
import { parseCifpFile } from './parseCifpFile';
import { parseCifpLeg } from './parseCifpLeg';

/**
 * Blank fields appended so that a record is long enough to be read as a leg.
 */
const FIELDS_BEHIND_PATH = 27;

/** "SID 4 HAROB6 RW16L ABCDE" is a row; a path terminator and a description may follow. */
function row(text: string, sequence: number): string {
  // Parts left out take these defaults, so a row without a path terminator is a TF leg.
  const [kind, routeType, name, transition = '', fix = '', path = 'TF', description = ''] =
    text.split(' ');
  // The short notation is split at spaces, so a dash stands for a blank inside a field: "E--A"
  // becomes "E  A".
  const blank = (field: string) => field.replaceAll('-', ' ');
  const start = [sequence, routeType, name, blank(transition), blank(fix), 'K1', 'P', 'C'];
  const rest = Array(FIELDS_BEHIND_PATH).fill(' ').join(',');
  // The description is padded to four characters because its flags are read by position: "--M"
  // becomes "  M ", with the M in third place.
  return `${kind}:${start.join(',')},${blank(description).padEnd(4)}, ,   ,${path},${rest};`;
}

/**
 * Numbers the rows 0, 10, 20 in the order given, and joins them with CRLF, so that line ending is
 * covered too.
 */
const parse = (...rows: string[]) =>
  parseCifpFile(rows.map((text, index) => row(text, index * 10)).join('\r\n'), 'KSEA');

/** "16L AAA: FIX1 FIX2" */
const summary = ({ runway, transition, waypoints }: Procedure) =>
  `${runway} ${transition}: ${waypoints.map(({ fixId }) => fixId || '-').join(' ')}`;

describe('variants of a procedure', () => {
  it('joins the runway, common and enroute parts of a SID, and those of a STAR the other way', () => {
    const { sids, stars } = parse(
      'SID 4 HAROB6 RW16L LEFT1',
      'SID 4 HAROB6 RW16L HUB',
      'SID 4 HAROB6 RW16R RIGHT',
      'SID 5 HAROB6 ALL HUB',
      'SID 5 HAROB6 ALL HAROB',
      'SID 6 HAROB6 SEAWA HAROB',
      'SID 6 HAROB6 SEAWA SEAWA',
      'SID 6 HAROB6 ORCUS ORCUS',
      'STAR 4 EPHTA8 NORTH NORTH',
      'STAR 5 EPHTA8 ALL EPHTA',
      'STAR 6 EPHTA8 RW34B FINAL',
    );
    // Two runway parts times two enroute parts give four variants. Where one part ends at the fix
    // the next begins with, that fix appears once: LEFT1 HUB, HUB HAROB and HAROB SEAWA become
    // LEFT1 HUB HAROB SEAWA.
    expect(sids.map(summary)).toEqual([
      '16L SEAWA: LEFT1 HUB HAROB SEAWA',
      '16L ORCUS: LEFT1 HUB HAROB ORCUS',
      '16R SEAWA: RIGHT HUB HAROB SEAWA',
      '16R ORCUS: RIGHT HUB HAROB ORCUS',
    ]);
    // The arrival runs from the enroute part through the common one to the runway, and the B of
    // RW34B is kept.
    expect(stars.map(summary)).toEqual(['34B NORTH: NORTH EPHTA FINAL']);
  });

  // Rows of type 5 may name a runway themselves. If they agree on it, the variant takes it; with
  // RW34 and RW16 together there is one variant with no runway and both legs. A TF leg without a
  // fix is dropped, and no variant remains.
  it.each([
    { rows: ['SID 5 ONE1 RW34 A', 'SID 5 ONE1 RW34 B'], variants: ['34 null: A B'] },
    { rows: ['SID 5 TRU1 RW08T A'], variants: ['08T null: A'] },
    { rows: ['SID 5 TWO1 RW34 A', 'SID 5 TWO1 RW16 B'], variants: ['null null: A B'] },
    { rows: ['SID 4 ALL1 ALL A'], variants: ['null null: A'] },
    { rows: ['SID 5 BAD1 RW34 - TF'], variants: [] },
    // Two legs without a fix are two legs.
    { rows: ['SID 4 VEC1 RW34 - CA', 'SID 5 VEC1 ALL - VM'], variants: ['34 null: - -'] },
  ])('$rows gives $variants', ({ rows, variants }) => {
    expect(parse(...rows).sids.map(summary)).toEqual(variants);
  });

  it('leads every transition into the approach, and marks the missed approach', () => {
    const { approaches } = parse(
      'APPCH A I16L NORTH NORTH IF E--A',
      'APPCH A I16L NORTH CI16L',
      'APPCH A I16L SOUTH SOUTH IF E--A',
      'APPCH I I16L - CI16L IF',
      'APPCH I I16L - RW16L CF G--M',
      'APPCH I I16L - - CA --M',
      'APPCH I I16L - TCM DF',
      'APPCH R R34 - RW34',
      'RWY - RW16L',
    );
    expect(approaches.map(summary)).toEqual([
      'null NORTH: NORTH CI16L RW16L - TCM',
      'null SOUTH: SOUTH CI16L RW16L - TCM',
      'null null: RW34',
    ]);
    const [north] = approaches;
    expect(north).toMatchObject({ name: 'I16L', approachType: 'I' });
    // The mark starts at the leg flagged M and holds to the end: TCM has no flag of its own and
    // still belongs to the missed approach.
    expect(north?.waypoints.map((leg) => leg.isMissedApproach)).toEqual([
      false,
      false,
      false,
      true,
      true,
    ]);
    expect(north?.waypoints.map((leg) => leg.isInitialApproachFix).indexOf(true)).toBe(0);
  });

  it('takes legs by their numbers, and what qualifies an approach from its last fields', () => {
    // The row numbered 30 comes before the one numbered 5, so file order would give LAST first.
    const rows = [row('APPCH H H09 - LAST', 30), row('APPCH H H09 - FIRST', 5)];
    // Replaces the last two blank fields with P and H, which are expected back as the second
    // qualifier and the helicopter mark.
    const qualified = rows.map((text) => text.replace(/ , ;$/, 'P,H;'));
    // The leading lines are no procedure records: they must not keep the rows behind them from
    // being read.
    const text = ['PRDAT: ,x', '', 'no record', ...qualified].join('\n');
    const [approach] = parseCifpFile(text, 'KSEA').approaches;
    expect(approach).toMatchObject({ approachQualifier2: 'P', helicopter: true });
    expect(approach?.waypoints.map(({ fixId }) => fixId)).toEqual(['FIRST', 'LAST']);
  });
});

describe('one leg', () => {
  const LEG =
    '030,R,R16L,,CF16L,K1,pc,C,E  F,l,302,RF,Y,SEA,K1,D, ,002900,1801,0123,1610,T010,+,FL180,04000,18000,-,210,-300, ,CTR16,K1,P,C, ,A,P,S';
  // The keys count fields from 1, as the cases below do, while split counts from 0. A blank string
  // is a real replacement, because only undefined falls back to the original field.
  const change = (changes: Record<number, string>) =>
    parseCifpLeg(LEG.split(',').map((field, index) => changes[index + 1] ?? field));

  it('reads every field in its unit', () => {
    // The numbers are scaled by field: 1610 is a course of 161 degrees, 002900 a radius of 2.9,
    // and -300 an angle of -3. FL180 becomes 18000 feet with the flight level mark. T010 is a hold
    // of one minute, so the distance is null.
    expect(change({})).toEqual({
      fixId: 'CF16L',
      fixRegion: 'K1',
      fixType: 'P',
      pathTerminator: 'RF',
      course: 161,
      distance: null,
      holdTimeMin: 1,
      altitude: { descriptor: '+', altitude1: 18_000, altitude2: 4000, isFlightLevel: true },
      speed: 210,
      speedDescriptor: '-',
      turnDirection: 'L',
      turnDirectionValid: true,
      recNavaid: 'SEA',
      recNavaidRegion: 'K1',
      recNavaidType: 'D',
      theta: 180.1,
      rho: 12.3,
      arcRadius: 2.9,
      centerFix: 'CTR16',
      centerFixRegion: 'K1',
      centerFixType: 'P',
      verticalAngle: -3,
      rnp: 0.3,
      isFlyOver: false,
      isInitialApproachFix: false,
      isMissedApproach: false,
    });
  });

  // Each case lists the changed fields and the part of the leg they affect. In field 11 the last
  // digit is a negative power of ten: 302 is 30 times 0.01, or 0.3, 010 is 1, and 103 is 10 times
  // 0.001, or 0.01. Field 22 without the T is a distance in tenths, so 0123 gives 12.3 and no
  // holding time. An unknown path terminator is read as TF, and the centre fix is then dropped.
  it.each([
    [
      { 7: 'D', 8: 'B', 16: 'P', 17: 'I' },
      { fixType: 'B', recNavaidType: 'I' },
    ],
    [
      { 8: 'N', 14: ' ' },
      { fixType: 'N', recNavaidType: null },
    ],
    [{ 9: 'EY M' }, { isFlyOver: true }],
    [{ 9: 'EB  ' }, { isFlyOver: true }],
    [{ 11: '010' }, { rnp: 1 }],
    [{ 11: '103' }, { rnp: 0.01 }],
    [{ 12: 'XX' }, { pathTerminator: 'TF', centerFix: null }],
    [{ 22: '0123' }, { distance: 12.3, holdTimeMin: null }],
    [{ 23: ' ', 24: '05000', 25: ' ' }, { altitude: { descriptor: '@', altitude1: 5000 } }],
    [{ 23: 'J' }, { altitude: { descriptor: '+' } }],
    [{ 23: 'G' }, { altitude: { descriptor: '@' } }],
    [{ 23: 'Y' }, { altitude: { descriptor: '-' } }],
    [{ 24: '     ' }, { altitude: null }],
    [{ 5: '  ', 12: 'CA' }, { fixId: '' }],
  ])('%o reads as %o', (changes, expected) => {
    expect(change(changes)).toMatchObject(expected);
  });

  it('is none without its fix, or when the record is too short', () => {
    // A TF leg needs its fix, whereas the CA leg in the cases above is kept with an empty one.
    expect(change({ 5: ' ', 12: 'TF' })).toBeNull();
    // Ten fields end before the path terminator, which is the twelfth.
    expect(parseCifpLeg(LEG.split(',').slice(0, 10))).toBeNull();
  });
});
