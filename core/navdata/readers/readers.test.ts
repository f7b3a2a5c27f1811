/*
 * Feeds small hand-written files to the readers of navigation data and checks the records, issues
 * and counts they answer. The earth_*.dat readers get their rows through `file`, which adds a
 * header and an end mark, while the airspace and ATC readers get bare lines that build up blocks.
 * Good rows stand beside damaged ones in most cases, so a test also shows that one bad row doesn't
 * spoil its neighbours. The tests share no changing state and can run in any order.
 */
import { decodeWaypointType } from '@common/nav/waypoint';
import { describe, expect, test } from 'vitest';
import { parseAirspaceFile } from './airspaceFile';
import { parseAtcFile } from './atcFile';
import { parseEarthAptMeta } from './earthAptMeta';
import { parseEarthAwy } from './earthAwy';
import { parseEarthFix } from './earthFix';
import { parseEarthHold } from './earthHold';
import { parseEarthNav } from './earthNav';

const HEADER = ['I', '1200 Version - data cycle 2505, build 20250430'];
const file = (...rows: string[]) => [...HEADER, '', ...rows, '99', ''].join('\r\n');

describe('earth_nav.dat', () => {
  // Answers undefined when the row was skipped or passed over, so a rejected row fails the
  // expectation that follows.
  const only = (row: string) => parseEarthNav(file(row)).data[0];

  test('a station holds its area and its country', () => {
    expect(
      only(' 3  47.435372  -122.309617  354  11680  130  19.000  SEA ENRT K1 SEATTLE VORTAC'),
    ).toMatchObject({
      type: 'VORTAC',
      id: 'SEA',
      name: 'SEATTLE VORTAC',
      elevation: 354,
      frequency: 11680,
      magneticVariation: 19,
      region: 'ENRT',
      country: 'K1',
      associatedAirport: null,
    });
  });

  // The seventh field packs two values as course * 360 + bearing: 64979.23 = 180 * 360 + 179.23.
  // The variation is bearing minus course, 179.23 - 180 = -0.77.
  test('a localizer carries its magnetic course in front of its bearing', () => {
    expect(
      only(' 4  47.426000  -122.308000  338  11030  18  64979.230  ISNQ KSEA K1 16L ILS-cat-III'),
    ).toMatchObject({
      type: 'ILS',
      bearing: 179.23,
      course: 180,
      magneticVariation: -0.77,
      associatedAirport: 'KSEA',
      associatedRunway: '16L',
      region: 'K1',
      country: 'K1',
    });
    // A value below 360 leaves no whole turns, so the course is 0. The difference of 200.5 is then
    // wrapped into the half circle either side of zero: 200.5 - 360 = -159.5.
    const onlyBearing = ' 5  47.4  -122.3  338  11030  18  200.500  IBEE KBFI K1 14R LOC';
    expect(only(onlyBearing)).toMatchObject({ course: 0, magneticVariation: -159.5 });
  });

  // Thousands hold the angle in hundredths of a degree and the rest is the bearing: 325110 is 325
  // and 110, hence 3.25 degrees and 110.
  test('glide slopes and approach points unpack their values', () => {
    expect(
      only(' 6  47.46  -122.31  425  11030  10  325110.000  ISNQ KSEA K1 16L GS'),
    ).toMatchObject({ glidepathAngle: 3.25, bearing: 110, course: null });
    // Row 14 has a plain course with nothing packed in front, and its sixth field is a length
    // offset. The same field of a row 16 is the threshold crossing height.
    expect(only('14  47.43  -122.31  345  95202  24.5  180.343  R16 KSEA K1 16 LPV')).toMatchObject(
      { course: 180.343, lengthOffset: 24.5, approachPerformance: 'LPV' },
    );
    // The 300 in front of 180.343 is split off here too, so it must not leak into the course. The
    // type is LTP although the row ends in FTP.
    expect(
      only('16  47.46  -122.31  429  95202  56.5  300180.343  R16 KSEA K1 16 W16A FTP'),
    ).toMatchObject({ type: 'LTP', name: 'W16A', thresholdCrossingHeight: 56.5, course: 180.343 });
    // Without the two fields after the runway the row is still a record: the type stands in for
    // the name, and the identifier is null rather than an empty text.
    expect(only('16  47.46  -122.31  429  95202  56.5  300180.343  R16 KSEA K1 16')).toMatchObject({
      type: 'LTP',
      name: 'LTP',
      refPathIdentifier: null,
    });
  });

  // The row code alone doesn't settle the type, the end of the name does too: TACAN means VORTAC
  // under code 3 but TACAN under code 13.
  test.each([
    ['3', 'HONOLULU TACAN', 'VORTAC'],
    ['3', 'LIMERICK VOR/DME', 'VOR-DME'],
    ['3', 'LIMERICK VOR', 'VOR'],
    ['13', 'KADENA TACAN', 'TACAN'],
    ['13', 'KADENA DME', 'DME'],
  ])('row %s named %s is a %s', (code, name, type) => {
    expect(only(`${code} 1 2 3 11000 50 0.0 ABC ENRT XX ${name}`)?.type).toBe(type);
  });

  test('damaged rows are counted and the first five described; other codes leave no trace', () => {
    const damaged = ' 4  47.4  -122.3  338  11030  18  180.0  ISNQ KSEA K1 16L';
    const { data, errors, stats } = parseEarthNav(
      file(
        '12  47.4  -122.3  354  11680  130  0.0  SEA ENRT K1 SEATTLE DME',
        '99',
        ...Array<string>(6).fill(damaged),
        ' 2  95.0  -122.3  0  362  50  0.0  BF ENRT K1 NOLLA NDB',
        ' 2  47.4  -122.3  0  362',
        ' 2  47.4  -122.3  0  362  50  0.0  BF ENRT K1 NOLLA NDB',
      ),
    );
    expect(data.map(({ id }) => id)).toEqual(['BF']);
    // Eight is 6 damaged rows + 1 bad latitude + 1 short row. The row with code 12 and the end
    // mark are not among them.
    expect(stats).toMatchObject({ parsed: 1, skipped: 8 });
    // The count goes on after the list of issues is full, so the two numbers differ on purpose.
    expect(errors).toHaveLength(5);
    expect(errors[0]).toEqual({ line: 6, message: 'row code 4 failed validation' });
  });
});

test('earth_fix.dat: fixes, their kind, and rows that make no sense', () => {
  const { data, errors, stats } = parseEarthFix(
    file(
      ' 47.5  -122.1  FABUM KSEA K1 4530263 FABUM',
      ' 47.5  -122.1  FABUM KSEA',
      ' 91.0  -122.1  ABOVE ENRT K1 2105430 ABOVE',
    ),
  );
  expect(data).toEqual([
    {
      id: 'FABUM',
      latitude: 47.5,
      longitude: -122.1,
      region: 'KSEA',
      areaCode: 'K1',
      description: '4530263 FABUM',
    },
  ]);
  // The description keeps the number in front of the name, because the kind of waypoint is decoded
  // from this text. Trimming it down to the name would lose the kind.
  expect(decodeWaypointType(data[0]?.description ?? '')).toBe('rnav');
  expect(errors[0]).toEqual({ line: 5, message: 'expected 5 fields' });
  // Only the field's name and the presence of a reason are checked, as the wording after the colon
  // comes from zod.
  expect(errors[1]?.message).toMatch(/^latitude: ./);
  expect(stats).toMatchObject({ parsed: 1, skipped: 2 });
});

test('binary rubbish is counted, not thrown', () => {
  // 7919 is odd, so each run of 256 bytes holds every byte value once: line feeds, zeros and
  // invalid UTF-8 included. The bytes are computed, not random, so a failure can be repeated.
  const rubbish = Buffer.from(Array.from({ length: 5000 }, (_, i) => (i * 7919) % 256)).toString();
  const readers = [parseEarthNav, parseEarthFix, parseEarthAwy, parseEarthHold, parseEarthAptMeta];
  for (const parse of readers) {
    const { stats } = parse(rubbish);
    expect(stats.parsed).toBe(0);
    expect(stats.skipped).toBeGreaterThan(0);
  }
  // For the two block readers only the absence of records is checked, not a count of skipped
  // lines.
  expect(parseAirspaceFile(rubbish).data).toEqual([]);
  expect(parseAtcFile(rubbish).data).toEqual([]);
});

// F and B become directions 1 and 2, and the level class 2 or 1 becomes `isHigh`. The joined name
// UL9-UM185 stays one record. The third row differs in navaid type, direction letter and a top of
// 1200, and is skipped.
test('earth_awy.dat: direction, level class and levels', () => {
  const { data, stats } = parseEarthAwy(
    file(
      'ABBOT EG 11 LAM EG  3 F 2 245 660 UL9-UM185',
      'ABBOT EG 11 LAM EG  3 B 1   0   0 L9',
      'ABBOT EG 10 LAM EG  3 N 1   0 1200 L9',
    ),
  );
  expect(data).toEqual([
    {
      name: 'UL9-UM185',
      fromFix: 'ABBOT',
      fromRegion: 'EG',
      fromNavaidType: 11,
      toFix: 'LAM',
      toRegion: 'EG',
      toNavaidType: 3,
      isHigh: true,
      baseFl: 245,
      topFl: 660,
      direction: 1,
    },
    expect.objectContaining({ isHigh: false, direction: 2 }),
  ]);
  expect(stats.skipped).toBe(1);
});

// A leg with neither time nor distance gets a time of 1. An unreadable minimum altitude and a
// missing speed become 0 instead of costing the row. The third row has the field count of the
// second, but its type 4 gets it skipped.
test('earth_hold.dat: defaults, and nothing after the end mark', () => {
  const { data, stats } = parseEarthHold(
    file(
      '# fix region airport type course time distance turn min max speed',
      'ZUVEN K1 ENRT 11 341.0 0.0 0.0 L  3000 14000 230',
      'ZUVEN K1 KSEA 11 341.0 0.0 4.0 R  x 14000',
      'ZUVEN K1 KSEA  4 341.0 0.0 4.0 R  3000 14000',
      '99',
      'ZUVEN K1 LATER 11 341.0 0.0 4.0 R  3000 14000',
    ),
  );
  expect(data).toEqual([
    expect.objectContaining({ legTime: 1, legDistance: 0, turnDirection: 'L', speedKts: 230 }),
    expect.objectContaining({ legDistance: 4, minAlt: 0, speedKts: 0 }),
  ]);
  // The row after the end mark is not in the skipped count either: it was never considered.
  expect(stats).toMatchObject({ parsed: 2, skipped: 1 });
});

test('earth_aptmeta.dat: the last row of an airport holds', () => {
  const { data, stats } = parseEarthAptMeta(
    file(
      'ksea K1  47.449889  -122.311778  432 C 11900 V 18000 FL180',
      'KSEA K1  47.449889  -122.311778  432 x 11900 I 0 FL180',
      '12345 K1  47.449889  -122.311778  432 C 11900 I 0 FL180',
    ),
  );
  // Identifiers are put in upper case before they serve as keys, so "ksea" and "KSEA" meet in one
  // entry. The one made of digits is rejected.
  expect([...data.keys()]).toEqual(['KSEA']);
  // `ifrCapable` can only come from the second row, since the first has V where that one has I.
  // With x and 0 in the second row, the class still reads C and the transition altitude 18000.
  expect(data.get('KSEA')).toMatchObject({
    airportClass: 'C',
    ifrCapable: true,
    transitionAlt: 18000,
    transitionLevel: 'FL180',
  });
  // `parsed` counts airports, not rows: of three rows one is skipped and two end in the same
  // entry.
  expect(stats).toMatchObject({ parsed: 1, skipped: 1 });
});

test('airspace.txt: rings are closed once, and what can not be drawn is skipped', () => {
  const triangle = [
    'DP 10:00:00 N 020:00:00 E',
    'dp 10:30:00 n 020:00:00 w',
    'DP 11:00:36 S 1:0:0 E',
  ];
  // A point before the first AC belongs to no airspace and is dropped. So are the one with a
  // fraction of a second and the one at latitude 95, without an issue. The RMZ block repeats its
  // first point and must not be closed a second time.
  const { data, errors } = parseAirspaceFile(
    [
      '* comment',
      'DP 01:00:00 N 001:00:00 E',
      'AC ctr',
      'AN BERGEN CTR',
      'AH 4500 MSL',
      'AL SFC',
      ...triangle,
      'DP 10:00:00.5 N 020:00:00 E',
      'DP 95:00:00 N 020:00:00 E',
      'AC RMZ',
      ...triangle,
      triangle[0],
      'AC D',
      'AN SMALL',
      ...triangle.slice(0, 2),
    ].join('\n'),
  );
  // Points are longitude first, with south and west negative: 11:00:36 S is -(11 + 36 / 3600) =
  // -11.01. The last point repeats the first.
  const ring = [
    [20, 10],
    [-20, 10.5],
    [1, -11.01],
    [20, 10],
  ];
  expect(data).toEqual([
    {
      class: 'CTR',
      name: 'BERGEN CTR',
      upperLimit: '4500 MSL',
      lowerLimit: 'SFC',
      coordinates: ring,
    },
    { class: 'OTHER', name: 'Unknown', upperLimit: 'UNL', lowerLimit: 'GND', coordinates: ring },
  ]);
  expect(errors).toEqual([{ message: 'airspace SMALL has 2 points' }]);
});

test('atc.dat: facilities with their frequencies and airspaces', () => {
  // Covers lines outside any block, a frequency out of range, one frequency given as both FREQ and
  // CHAN, a point off the globe, a polygon with a single point, and a last controller whose end
  // line is missing.
  const { data, errors } = parseAtcFile(
    [
      'A',
      'NAME Nobody',
      'CONTROLLER',
      'NAME Seattle Tower',
      'FACILITY_ID KSEA',
      'ROLE TWR',
      'FREQ 11990',
      'FREQ 99999',
      // Of channels 25 kHz apart, this one's last digit is missing.
      'FREQ 12162',
      'CHAN 118505',
      'CHAN 119900',
      'ICAO ksea',
      'AIRSPACE_POLYGON_BEGIN 0 0',
      'POINT 47 -122',
      'POINT 48 -122',
      'POINT 47 -123',
      'POINT 97 -123',
      'AIRSPACE_POLYGON_END',
      'POINT 40 -120',
      'AIRSPACE_POLYGON_BEGIN 0 3000',
      'POINT 47 -122',
      'AIRSPACE_POLYGON_END',
      'CONTROLLER_END',
      'CONTROLLER',
      'NAME Lost Ground',
      'FACILITY_ID KSEA',
      'ROLE ramp',
    ].join('\n'),
  );
  // 119.9 appears once though two lines give it, and an upper limit of 0 is read as 99999. The
  // polygon with one point vanishes without an issue.
  expect(data).toEqual([
    {
      name: 'Seattle Tower',
      facilityId: 'KSEA',
      role: 'twr',
      frequencies: [119.9, 121.625, 118.505],
      icaos: ['KSEA'],
      airspaces: [
        {
          minAlt: 0,
          maxAlt: 99999,
          polygon: [
            [-122, 47],
            [-122, 48],
            [-123, 47],
          ],
        },
      ],
    },
  ]);
  // The end of the text closes the last block, so its unknown role is still reported.
  expect(errors).toEqual([{ message: 'controller Lost Ground lacks a name, facility or role' }]);
});
