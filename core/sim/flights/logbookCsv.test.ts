import type { FlightRecord } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { expect, test } from 'vitest';
import { decodeCsv, parseCsv } from './csv';
import { applyFlightEdit, flightEdit, newManualFlight } from './editFlight';
import { logbookFromCsv, logbookToCsv } from './logbookCsv';

/**
 * The aircraft's name holds quotes, a comma and a line break, which a careless writer or reader
 * would split. The distance has more decimals than a list row shows, as the export must not round
 * it.
 */
const flight: FlightRecord = {
  ...newManualFlight(flightEdit.parse({}), { id: 'm1-abc' }),
  startedAt: Date.UTC(2026, 4, 1, 8),
  endedAt: Date.UTC(2026, 4, 1, 9),
  aircraft: { icao: 'PC-12', name: 'The "Duck", red\r\nand white', livery: null },
  departure: { icao: 'EKZS1', name: 'Solvang, north' },
  arrival: null,
  blockTimeSec: 3600,
  airTimeSec: 3000,
  distanceNm: 81.123456789,
  maxAltFt: 4512,
  maxGroundspeedKt: 118,
  fuelStartKg: 90.5,
  landingCount: 2,
};

test('a logbook that was exported is read back as it was', () => {
  const csv = logbookToCsv([flight, { ...flight, id: 'm2', status: 'aborted' }]);
  expect(csv.split('\r\n')[0]).toBe(
    '\uFEFFid,started_at,ended_at,status,departure_icao,departure_name,arrival_icao,arrival_name,aircraft_icao,aircraft_name,livery,block_time_sec,air_time_sec,distance_nm,max_alt_ft,max_groundspeed_kt,fuel_start_kg,fuel_end_kg,landing_count,touchdown_rate_fpm,landing_rating',
  );
  expect(logbookFromCsv(csv)).toEqual({
    flights: [flight, { ...flight, id: 'm2', status: 'aborted' }],
    rejectedLines: [],
  });
});

test('a spreadsheet works out nothing of what a logbook says', () => {
  // A leading formula sign gets an apostrophe in front. A name that already starts with an
  // apostrophe and such a sign gets another, or reading would strip its own; 'Duck' needs none.
  const names = ['=HYPERLINK("http://a.example")', '+1', '-1', '@SUM(A1)', "'=1", "'Duck'"];
  const flights = names.map((name, index) => ({
    ...flight,
    id: `f${index}`,
    aircraft: { icao: null, name, livery: null },
    landing: { touchdownRateFpm: -120, rating: 'butter' } as LandingReport,
  }));
  const csv = logbookToCsv(flights);
  // Cells 9 and 19 are the aircraft's name and the touchdown rate. The rate is a number, so its
  // minus sign stays unguarded.
  const cells = parseCsv(csv)
    .slice(1)
    .map((row) => [row[9], row[19]]);
  expect(cells).toEqual(
    ['\'=HYPERLINK("http://a.example")', "'+1", "'-1", "'@SUM(A1)", "''=1", "'Duck'"].map(
      (name) => [name, '-120'],
    ),
  );
  expect(logbookFromCsv(csv).flights.map(({ aircraft }) => aircraft.name)).toEqual(names);
});

test('tables of others are read as far as they make sense', () => {
  const { flights, rejectedLines } = logbookFromCsv(
    [
      '\uFEFFnotes, STARTED_AT ,id,departure_icao,block_time_sec,air_time_sec,status',
      '',
      'first,1777622400000,,ekzs1,60,90,Aborted',
      ' , ,',
      'second,yesterday,x',
      'third,2026-05-01T08:00:00Z,../../config',
      'fourth,2026-05-01T08:00:00Z,C:evil',
      'fifth,1e20,y',
      'sixth,2026-05-01T08:00:00Z,,EDDF/25,-1',
    ].join('\n'),
  );
  expect(rejectedLines).toEqual([3, 4, 5, 6]);
  // The air time of 90 is cut to the block time of 60, "Aborted" with a capital doesn't count as
  // aborted, and EDDF/25 is shortened to four characters.
  expect(flights).toMatchObject([
    {
      id: expect.stringMatching(/^manual-[a-z\d]+-[a-z\d]+$/),
      startedAt: Date.UTC(2026, 4, 1, 8),
      endedAt: Date.UTC(2026, 4, 1, 8, 1),
      departure: { icao: 'EKZS1', name: '' },
      airTimeSec: 60,
      status: 'complete',
    },
    { departure: { icao: 'EDDF' }, blockTimeSec: 0 },
  ]);

  expect(logbookFromCsv('')).toEqual({ flights: [], rejectedLines: [] });
  // Without a started_at column no row can be read, so the header itself is rejected.
  expect(logbookFromCsv('id,start\na,1')).toEqual({ flights: [], rejectedLines: [1] });
});

test('a logbook that went through a German spreadsheet is read', () => {
  const zuerich = { ...flight, departure: { icao: 'LSZH', name: 'Zürich – Kloten' } };
  // Gives figures a decimal comma, as in 90,5, but leaves dates and text alone.
  const fields = parseCsv(logbookToCsv([zuerich])).map((row) =>
    row.map((field) => (/^[\d.]+$/.test(field) ? field.replace('.', ',') : field)),
  );
  const quoted = fields.map((row) => row.map((field) => `"${field.replaceAll('"', '""')}"`));
  const saved = quoted.map((row) => row.join(';')).join('\r\n');
  // Saves the text in Windows-1252, where the dash is the byte 0x96 and the umlaut keeps its
  // character code.
  const bytes = Uint8Array.from(saved, (one) => (one === '–' ? 0x96 : one.charCodeAt(0)));
  expect(logbookFromCsv(decodeCsv(bytes))).toEqual({ flights: [zuerich], rejectedLines: [] });

  // The dotted date becomes 2026-05-01 08:30 before parsing. It names no time zone, so it is read
  // as local time.
  const typed = 'started_at;distance_nm\r\n1.05.2026 08:30;310,5\r\n';
  expect(logbookFromCsv(typed).flights).toMatchObject([
    { startedAt: new Date(2026, 4, 1, 8, 30).getTime(), distanceNm: 310.5 },
  ]);
});

// Each row holds the separator, then a written figure and its expected value, twice. With
// semicolons, 5.400 means 5400 and 1.234,5 means 1234.5.
test.each([
  [',', '"5,400"', 5400, '1234.5', 1234.5],
  [',', '5400', 5400, '"1,234.5"', 1234.5],
  [';', '5.400', 5400, '1.234,5', 1234.5],
  [';', '5 400', 5400, '1234,567', 1234.567],
  ['\t', '5,400', 5400, '1e-7', 1e-7],
])('figures in a table with "%s" are read as its spreadsheet means them', (separator, ...cells) => {
  const [seconds, blockTimeSec, miles, distanceNm] = cells;
  const rows = [
    ['started_at', 'block_time_sec', 'distance_nm'],
    ['2026-05-01T08:00:00Z', seconds, miles],
  ];
  const { flights } = logbookFromCsv(rows.map((row) => row.join(separator)).join('\n'));
  expect(flights).toMatchObject([{ blockTimeSec, distanceNm }]);
});

test('a row whose flight cannot be read is none, and side figures may be missing', () => {
  const rows = ['1:30:00,,,', ',2:00,,', ',,soon,', '5400,,,n/a', '5400,,,0'];
  const csv = ['started_at,block_time_sec,air_time_sec,distance_nm,fuel_end_kg']
    .concat(rows.map((cells) => `2026-05-01,${cells}`))
    .join('\n');
  expect(logbookFromCsv(csv)).toMatchObject({
    flights: [
      { blockTimeSec: 5400, fuelEndKg: null },
      { blockTimeSec: 5400, fuelEndKg: 0 },
    ],
    rejectedLines: [2, 3, 4],
  });
});

test('quotes hold commas, quotes and line ends', () => {
  // A doubled quote stands for one, a lone \r ends a row too, and the rows that are empty or hold
  // just a comma are dropped.
  expect(parseCsv('a,"b,""c""\r\nd",e"f"\r\n\r\n,\r1,2')).toEqual([
    ['a', 'b,"c"\r\nd', 'ef'],
    ['1', '2'],
  ]);
});

test('an edit changes what the pilot typed', () => {
  const edit = flightEdit.parse({
    startedAt: 0,
    departureIcao: ' ekzs1 ',
    arrivalIcao: ' eddfx',
    aircraftName: '  ',
    blockTimeSec: '100.4',
    airTimeSec: 500,
    distanceNm: Number.NaN,
    landingCount: -3,
  });
  // The 100.4 seconds round to 100, which moves the end and caps the air time of 500. Figures that
  // are negative or not a number become 0.
  expect(applyFlightEdit(flight, edit)).toEqual({
    ...flight,
    endedAt: flight.startedAt + 100_000,
    aircraft: { icao: null, name: null, livery: null },
    departure: { icao: 'EKZS1', name: '' },
    arrival: { icao: 'EDDF', name: '' },
    blockTimeSec: 100,
    airTimeSec: 100,
    distanceNm: 0,
    landingCount: 0,
  });

  // Who knows the time in the air alone has not flown for nothing.
  expect(applyFlightEdit(flight, { ...edit, blockTimeSec: 0 })).toMatchObject({
    blockTimeSec: 500,
    airTimeSec: 500,
  });

  // It ended somewhere within its last second.
  const recorded = { ...flight, endedAt: flight.startedAt + 1000 * flight.blockTimeSec + 400 };
  const unchanged = flightEdit.parse({
    ...recorded,
    departureIcao: recorded.departure?.icao,
    departureName: recorded.departure?.name,
    arrivalIcao: recorded.arrival?.icao,
    arrivalName: recorded.arrival?.name,
    aircraftIcao: recorded.aircraft.icao,
    aircraftName: recorded.aircraft.name,
    livery: recorded.aircraft.livery,
  });
  // With the block time unchanged, the end keeps its extra 400 milliseconds instead of being
  // worked out again from whole seconds.
  expect(applyFlightEdit(recorded, unchanged)).toEqual(recorded);
});
