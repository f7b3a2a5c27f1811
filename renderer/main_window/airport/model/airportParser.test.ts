/*
 * Feeds short airport texts to parseAirport and checks the data, the errors and the row counts
 * that come back. Most texts mix good rows with broken ones, because the parser has to go on after
 * a bad row and count or report it. Several kinds of rows belong to the one before them, so the
 * order of rows in a text is part of what is tested.
 */
import { describe, expect, it } from 'vitest';
import { parseAirport } from './airportParser';

const parse = (...rows: string[]) => parseAirport(rows.join('\n'));

/**
 * The 60 is read as the overrun length and the 3 after it as the marking.
 */
const END = '09L 47.0 8.0 0 60 3 2 1 0';
/**
 * Broken by its latitude, as 95 is beyond the pole.
 */
const BAD_END = '27R 95.0 8.0 0 0 3 2 1 0';
/**
 * The surface argument holds three fields: width, surface code and shoulder code. Both ends are
 * good unless a test says otherwise.
 */
const runway = (surface: string, ends = `${END} ${END}`) => `100 ${surface} 0.25 1 3 0 ${ends}`;

describe('the airport parser', () => {
  it('reads an empty text as an empty airport', () => {
    const { data, errors, stats } = parse('');
    expect(data).toMatchObject({ id: '', elevation: 0, runways: [], frequencies: [] });
    // A tower that isn't there leaves no key at all, not even an undefined one.
    expect(data).not.toHaveProperty('towerLocation');
    expect(errors).toEqual([]);
    expect(stats).toMatchObject({ total: 0, parsed: 0, skipped: 0 });
  });

  it('reads the header and the facts about the airport', () => {
    // Rows end in CRLF here, and one is blank. Metadata without a value, or marked as unassigned,
    // is left out, and the double blank in the name shrinks to one.
    const { data } = parseAirport(
      [
        '1    433 1 0 KSEA Seattle  Tacoma Intl',
        '',
        '1302 city Seattle',
        '1302 country (unassigned)',
        '1302 iata_code',
        '1000 Flow',
      ].join('\r\n'),
    );
    expect(data).toMatchObject({ id: 'KSEA', elevation: 433, name: 'Seattle Tacoma Intl' });
    expect(data.metadata).toEqual({ city: 'Seattle' });
  });

  it('names a runway the same in all rows, however they write it', () => {
    // A single digit gets a leading zero in the runway row, the edge's name and the active zone
    // alike; otherwise they couldn't be matched by name.
    const { runways, taxiNetwork } = parse(
      runway('45 1 0', `${END.replace('09L', '9')} ${END.replace('09L', '27')}`),
      '1202 1 2 twoway runway 9/27',
      '1204 departure 9,27',
    ).data;
    expect(runways[0]?.ends.map(({ name }) => name)).toEqual(['09', '27']);
    expect(taxiNetwork.edges).toMatchObject([
      { name: '09/27', activeZones: [{ runways: ['09', '27'] }] },
    ]);
  });

  it('splits the width of a shoulder off its code and fills in missing sizes', () => {
    // The last two digits of a shoulder are its code and those before them its width: 1201 is code
    // 1 and 12 wide, while 2 is code 2 without a width. A runway width of 0 or x becomes 30, a
    // helipad's size at least 1, and a heading of -90 turns into 270.
    const { data } = parse(
      runway('45.5 1 1201'),
      runway('0 2 2'),
      '102 H1 47 8 -90 0 x 2',
      `101 x 1 N 47 8 S 46 8`,
    );
    expect(data.runways).toMatchObject([
      { width: 45.5, surface_type: 1, shoulder_surface_type: 1, shoulder_width: 12 },
      { width: 30, surface_type: 2, shoulder_surface_type: 2, shoulder_width: 0 },
    ]);
    expect(data.runways[0]).toMatchObject({ centerline_lights: true, edge_lights: true });
    expect(data.runways[0]?.ends[1]).toMatchObject({ name: '09L', overrun_length: 60, marking: 3 });
    expect(data.helipads).toMatchObject([{ heading: 270, length: 1, width: 1, surface_type: 2 }]);
    expect(data.waterRunways).toMatchObject([{ width: 30, perimeter_buoys: true }]);
  });

  it('numbers runway starts by row over every kind, without the broken ones', () => {
    const { data, stats } = parse(
      runway('45 1 0'),
      '102 H1 47 8 0 20 20 2',
      runway('45 1 0', `${END} ${BAD_END}`),
      runway('45 1 0', `${BAD_END} ${BAD_END}`),
      `100 45 1 0 0 1 3 0 ${END}`,
      runway('45 1 0'),
      '101 49 1 N 47 8 S 46 8',
    );
    // Only rows that were kept take a number: runway 0, helipad 1, then the last runway 2 and the
    // water runway 3, though three broken runways stand between them.
    expect(data.runways.map((row) => row.startRow)).toEqual([0, 2]);
    expect(data.helipads[0]?.startRow).toBe(1);
    expect(data.waterRunways[0]?.startRow).toBe(3);
    // One for each broken end, one for each runway lost.
    expect(stats).toMatchObject({ skipped: 2 + 3 + 1, parsed: 4 });
  });

  it('keeps the blanks in the name of a start', () => {
    // A 1301 row adds to the last start that was read. The first one has no start before it and is
    // lost; the last one follows a start at latitude 97.2, which is skipped, and so goes to Old
    // Ramp. Headings of 720 and x both become 0.
    const { data, stats } = parse(
      '1301 C airline klm',
      '1300  47.1 8.1 -90 gate heavy|jets  Gate  A 1 ',
      '1301 E airline klm dlh',
      '1300 47.1 8.1 720 hangar jets',
      '15 47.2 8.2 x',
      '15 47.2 8.2 90 Old  Ramp',
      '15 97.2 8.2 90 Nowhere',
      '1301 B cargo',
    );
    expect(data.startupLocations).toEqual([
      {
        latitude: 47.1,
        longitude: 8.1,
        heading: 270,
        location_type: 'gate',
        airplane_types: 'heavy|jets',
        name: 'Gate  A 1 ',
        icaoWidthCode: 'E',
        operationType: 'airline',
        airlines: ['klm', 'dlh'],
      },
      expect.objectContaining({ heading: 0, location_type: 'hangar', name: '' }),
      expect.objectContaining({ heading: 0, location_type: 'misc', name: 'Startup' }),
      expect.objectContaining({ heading: 90, name: 'Old  Ramp', icaoWidthCode: 'B' }),
    ]);
    expect(stats.skipped).toBe(1);
  });

  it('prefers the finer frequencies', () => {
    // Of channels 25 kHz apart, the last digit of some is missing.
    expect(parse('50 12377 ATIS', '53 12190 Ground').data.frequencies).toEqual([
      { type: 'AWOS', frequency: 123.775, name: 'ATIS' },
      { type: 'GROUND', frequency: 121.9, name: 'Ground' },
    ]);
    // Row 1051 gives the frequency in kHz, 122805 for 122.805, and the coarser row 51 is dropped
    // in its favour.
    expect(parse('51 12280 Old', '1051 122805 New Name').data.frequencies).toEqual([
      { type: 'CTAF', frequency: 122.805, name: 'New Name' },
    ]);
  });

  it('reports a tower or beacon off the earth and reads the rest', () => {
    const { data, errors, stats } = parse(
      '14 47 8 x 0 Old Tower',
      '',
      '14 91 8 30 0 Tower',
      '18 47 200 1 Beacon',
      '19 47 8 1 WS',
      '20 47 8 361 0 2 {@L}A1',
      '20 47 8 360 0 2',
    );
    expect(errors).toEqual([
      { line: 2, path: 'coordinate', message: 'Invalid coordinate in tower location' },
      { line: 3, path: 'coordinate', message: 'Invalid coordinate in beacon' },
    ]);
    expect(data.towerLocation).toMatchObject({ height: 0, name: '0 Old Tower' });
    expect(data.beacon).toBeUndefined();
    expect(data.windsocks).toMatchObject([{ illuminated: true, name: 'WS' }]);
    // A sign heading of 361 is read as 0, not as 1.
    expect(data.signs).toMatchObject([{ heading: 0, size: 2, text: '{@L}A1' }]);
    // The sign without text is the one skipped; the tower and the beacon count as errors instead.
    expect(stats.skipped).toBe(1);
  });

  it('reads the taxi network', () => {
    // A 1204 row belongs to the edge before it, so the first one, with no edge yet, is lost. The
    // node with the id x is dropped too, yet edges to the unknown nodes 1 and 2 stay.
    const { taxiNetwork } = parse(
      '1204 ils 09L',
      '1201 47 8 both 0 A_start',
      '1201 47 8 both x',
      '1202 0 1 twoway taxiway_c A',
      '1202 1 2 oneway runway 09L/27R',
      '1204 departure 09L,27R',
      '1204 ils 09L',
      '1202 1 2 twoway taxiway',
      '1202 1 2 twoway taxiway_G',
      '1206 1 2 oneway Service  Road',
      '1400 47 8 90 baggage_train 3 Bay',
      '1401 47 8 90 pushback|fuel_jets',
    ).data;
    expect(taxiNetwork.nodes).toEqual([
      { id: 0, latitude: 47, longitude: 8, usage: 'both', name: 'A_start' },
    ]);
    // The letter after taxiway_ is the width class in upper case; with no letter, or with G, it is
    // F.
    expect(taxiNetwork.edges.map((edge) => edge.widthClass)).toEqual(['C', 'runway', 'F', 'F']);
    expect(taxiNetwork.edges[0]).not.toHaveProperty('activeZones');
    expect(taxiNetwork.edges[1]?.activeZones).toEqual([
      { type: 'departure', runways: ['09L', '27R'] },
      { type: 'ils', runways: ['09L'] },
    ]);
    expect(taxiNetwork.truckEdges).toMatchObject([{ direction: 'oneway', name: 'Service Road' }]);
    expect(taxiNetwork.truckParkings).toMatchObject([{ type: 'baggage_train', extra: 3 }]);
    expect(taxiNetwork.truckDestinations).toMatchObject([{ types: ['pushback', 'fuel_jets'] }]);
  });

  it('reads a pavement with a hole and a lit edge, and loses one that is cut off', () => {
    // The first pavement is lost because the next 110 row begins before any row has closed its
    // ring. In the second, each 113 row closes a ring: the first is the outline, the next a hole.
    const { data } = parse(
      '110 1 0.25 150 Cut Off',
      '111 47 8',
      '110 2 0.25 150 North  Apron',
      '111 47.0 8.0 102',
      '111 47.0 8.1',
      '113 47.1 8.1',
      '111 47.02 8.05',
      '111 47.02 8.06',
      '113 47.03 8.06',
      '130 Boundary',
      '111 46 7',
      '111 46 9',
      '113 48 9',
      '19 47 8 0 WS',
    );
    expect(data.pavements).toHaveLength(1);
    // The file has latitude first, the data longitude first. The ring ends on a repeat of its
    // first point, as GeoJSON wants it.
    expect(data.pavements[0]).toMatchObject({
      name: 'North Apron',
      surface_type: 2,
      texture_orientation: 150,
      coordinates: [
        [8, 47],
        [8.1, 47],
        [8.1, 47.1],
        [8, 47],
      ],
    });
    expect(data.pavements[0]?.holes).toHaveLength(1);
    // The code 102 stands on the first node alone, so just the piece from there to the second node
    // is lit.
    expect(data.linearFeatures).toContainEqual({
      name: 'North Apron edge',
      painted_line_type: 0,
      lighting_line_type: 102,
      coordinates: [
        [8, 47],
        [8.1, 47],
      ],
    });
    expect(data.boundaries[0]?.paths).toHaveLength(1);
    // The windsock shows that a row of another kind is still read after the boundary.
    expect(data.windsocks).toHaveLength(1);
  });

  it('cuts a painted chain where its codes change', () => {
    const { linearFeatures } = parse(
      '120 Line A',
      '111 47.0 8 51',
      '111 47.1 8 51 101',
      '111 47.2 8 51 101',
      '115 47.3 8',
    ).data;
    // The codes of a node hold for the piece that starts there. The change at the second node cuts
    // the chain, and both parts keep that point, so no gap opens between them.
    expect(linearFeatures).toEqual([
      { name: 'Line A', painted_line_type: 51, lighting_line_type: 0, coordinates: line(0, 1) },
      { name: 'Line A', painted_line_type: 51, lighting_line_type: 101, coordinates: line(1, 3) },
    ]);
  });
});

/** The stretch of a line due north from 47.0 to 47.3. */
const line = (from: number, to: number) =>
  [47.0, 47.1, 47.2, 47.3].slice(from, to + 1).map((latitude) => [8, latitude]);
