/*
 * Tests the scan of apt.dat files on real files in a temporary folder. A helper writes the
 * content, scans it and can read an airport's text back through the place that the scan noted, so
 * both halves are checked together. A shorter helper wraps a few rows in a header and an end line
 * and answers with the first airport. All scans write to the same path, so each replaces the file
 * of the one before.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { createAptDatTexts } from './aptDatReader';
import { scanAptDatFile } from './scanAptDat';

/**
 * Both ends share a longitude and lie 0.03 degrees of latitude apart, which makes 3336 m. The
 * third field, 1, is the surface.
 */
const RUNWAY =
  '100 45.72 1 0 0.25 1 3 0 16L 47.46 -122.31 0 0 2 2 1 0 34R 47.43 -122.31 0 0 2 2 1 0';
const DATUM = '1302 datum_lat 10\n1302 datum_lon 20';

describe('scanAptDatFile', () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-aptdat-'));
  afterAll(() => rmSync(folder, { recursive: true, force: true }));

  function scan(content: string | Buffer) {
    const path = join(folder, 'apt.dat');
    writeFileSync(path, content);
    const texts = createAptDatTexts();
    const { airports, errors } = scanAptDatFile(path);
    const dataOf = (icao: string) => {
      const airport = airports.get(icao);
      return airport && texts.read(path, airport);
    };
    return { airports, errors, dataOf };
  }
  // Gives undefined when the scan keeps no airport, hence the optional chaining in some tests.
  const scanOne = (...rows: string[]) =>
    scan(`I\n1200\n\n${rows.join('\n')}\n99\n`)
      .airports.values()
      .next().value;

  it('keeps each airport with its own rows, up to the end line', () => {
    const { airports, errors, dataOf } = scan(
      [
        'I',
        'AAAA',
        '1 12.7 0 0 ABCD  Zürich  West',
        DATUM,
        '',
        '17 0 0 0 XY Pad',
        '102 H1 46.5 7.5',
      ]
        .concat(['  99 ', '1 0 0 0 LATE Too Late', '99'])
        .join('\r\n'),
    );
    // AAAA stands where the header does and is no airport. The end line counts in spite of the
    // blanks around it.
    expect(airports.size).toBe(2);
    expect(errors).toEqual(['LATE is left out, it stands behind the end line']);
    // The double blanks survive in the text, though the name has them joined. Line ends come back
    // as a plain line feed, and the empty row before the next airport leaves one at the end.
    expect(dataOf('ABCD')).toBe(`1 12.7 0 0 ABCD  Zürich  West\n${DATUM}\n`);
    expect(airports.get('ABCD')).toMatchObject({
      name: 'Zürich West',
      type: 'land',
      elevation: 12,
    });
    expect(airports.get('XY')).toMatchObject({
      type: 'heliport',
      elevation: null,
      latitude: 46.5,
      longitude: 7.5,
    });
  });

  // The first runway is the longer one, 0.04 degrees or about 4448 m, but its surface 3 isn't
  // paved, so the paved one gives the length of 3336 m. Surface 28 is a shade of 1. The stand code
  // X is passed over, though it sorts behind E.
  it('sums up runways, stands and metadata', () => {
    expect(
      scanOne(
        '1 433 0 0 KSEA Seattle',
        RUNWAY.replace(' 1 0 ', ' 3 0 ').replace('47.46', '47.47'),
        RUNWAY.replace(' 1 0 ', ' 28 0 '),
        '1301 C airline',
        '1301 E heavy',
        '1301 X odd',
        '1302 city Seattle',
        '1302 iata_code SEA',
        '1302 transition_alt 18000',
        '1302 drive_on_left 0',
        '1302 region_code',
      ),
    ).toMatchObject({
      latitude: 47.47,
      longitude: -122.31,
      runwayCount: 2,
      longestRunwayM: 3336,
      primarySurfaceType: 1,
      maxStandCode: 'E',
      city: 'Seattle',
      iataCode: 'SEA',
      transitionAlt: 18_000,
      driveOnLeft: 0,
      regionCode: null,
    });
  });

  // A leading country code decides over the name behind it, and known names get their usual form.
  // Names that aren't known stay as written.
  it.each([
    ['GBR England', 'United Kingdom'],
    ['united states of america', 'United States'],
    ['CÔTE D’IVOIRE', 'CÔTE D’IVOIRE'],
    ['switzerland', 'Switzerland'],
    ['Deutschland', 'Deutschland'],
  ])('reads the country %s as %s', (written, country) => {
    expect(scanOne('1 0 0 0 ABCD Name', DATUM, `1302 country ${written}`)?.country).toBe(country);
  });

  // The datum rows are metadata rows as well, yet the latitude of 10 must survive.
  it('drops all metadata with a wrong IATA code, but no position', () => {
    const rows = ['1302 country CHE Switzerland', '1302 iata_code LONG'];
    expect(scanOne('1 0 0 0 ABCD Name', DATUM, ...rows)).toMatchObject({
      country: null,
      iataCode: null,
      latitude: 10,
    });
  });

  // The second text holds the ü as a single Latin-1 byte, which is not valid UTF-8. All three must
  // give the same name and the same text.
  it('reads lines that end as on old systems, names of other codes, and a mark before the first row', () => {
    const row = '1 0 0 0 ABCD Zürich';
    for (const text of [
      Buffer.from(`${row}\r${DATUM.replace('\n', '\r')}\r99\r`),
      Buffer.from(`${row}\n${DATUM}\n99\n`, 'latin1'),
      Buffer.from(`\ufeff${row}\n${DATUM}\n99\n`),
    ]) {
      const { airports, dataOf } = scan(text);
      expect(airports.get('ABCD')).toMatchObject({ name: 'Zürich', latitude: 10 });
      expect(dataOf('ABCD')).toBe(`${row}\n${DATUM}`);
    }
  });

  it('reads rows that stand behind blanks', () => {
    const rows = ['  1 0 0 0 ABCD Name', `\t${RUNWAY}`, ' 1302 city Town'];
    expect(scanOne(...rows)).toMatchObject({ icao: 'ABCD', runwayCount: 1, city: 'Town' });
  });

  // LSGL has only a longitude, and the datum of FARO at 10/20 is an ocean away from its runway.
  // The datum of NEAR lies some 7 km off and is kept.
  it('takes the runway for the place of an airport whose datum is half or far away', () => {
    const atRunway = { latitude: 47.46, longitude: -122.31 };
    expect(scanOne('1 0 0 0 LSGL Lausanne', RUNWAY, '1302 datum_lon 6.6')).toMatchObject(atRunway);
    expect(scanOne('1 0 0 0 FARO Far Off', RUNWAY, DATUM)).toMatchObject(atRunway);
    const near = ['1302 datum_lat 47.4', '1302 datum_lon -122.3'];
    expect(scanOne('1 0 0 0 NEAR Near By', RUNWAY, ...near)?.latitude).toBe(47.4);
  });

  it('measures water runways where there are no others, and no helipads', () => {
    // The latitudes 35.01 and 35.00 lie 0.01 degrees apart, which makes 1112 m.
    const water = '101 49 1 08 35.01 -78 26 35.00 -78';
    expect(scanOne('16 0 0 0 LAKE Lake', water)).toMatchObject({
      longestRunwayM: 1112,
      primarySurfaceType: 13,
    });
    expect(scanOne('1 0 0 0 BOTH Both', water, RUNWAY)?.longestRunwayM).toBe(3336);
    expect(scanOne('17 0 0 0 PADS Pads', '102 H1 46.5 7.5')?.longestRunwayM).toBeNull();
  });

  it('leaves out what names no airport or lies nowhere, and says so', () => {
    const { airports, errors } = scan(
      `1 0 0 0 X No\n${DATUM}\n1 0 0 0 NONAME\n1 0 0 0 FAR Away\n1302 datum_lat 95\n1 0 0 0 NULL Island\n1 0 0 0 CUT Off\n1302 ci`,
    );
    // X and NONAME go without a message, while NULL stays although no row gives it a position. A
    // latitude without a longitude is reported with a longitude of 0.
    expect([...airports.keys()]).toEqual(['NULL']);
    expect(errors).toEqual([
      'Invalid coordinates for FAR: lat=95, lon=0',
      'CUT is left out, the file ends inside it',
    ]);
  });

  it('reads airports across the pieces in which it takes the file', () => {
    // Some 7.8 MB in 300,000 rows, still far below the limit for a single airport.
    const long = `1 0 0 0 LONG Long\n${DATUM}\n${'111 47.123456 -122.123456\n'.repeat(300_000)}`;
    const { dataOf } = scan(`${long}1 0 0 0 NEXT Next\n99`);
    expect(dataOf('LONG')).toBe(long.trimEnd());
    expect(dataOf('NEXT')).toBe('1 0 0 0 NEXT Next');
  });

  it('finds nothing in a file that is no text, nor in a line without end', () => {
    // The zero byte in the head of the file ends the scan before its rows are read, so ABCD isn't
    // found.
    const rubbish = Buffer.from('\0\n1 0 0 0 ABCD Name\n99');
    expect(scan(rubbish)).toMatchObject({ airports: new Map(), errors: ['The file is no text'] });
    const oneLine = Buffer.alloc(9_000_000, '1');
    expect(scan(oneLine)).toMatchObject({ airports: new Map(), errors: [] });
  });
});
