/*
 * Checks how callsigns are matched to sectors, and where the borders and names of sectors end up.
 * The matching tests share one small dataset, whose entries overlap on purpose so that the order
 * of precedence shows. The geometry tests use a square of 10 degrees, or halves of one on either
 * side of the date line, so that the expected points can be worked out by hand.
 */
import type { SectorGeometry, VatsimFir, VatsimSectorDataset } from '@common/feeds/vatsimSectors';
import { expect, test } from 'vitest';
import { firBoundaries, matchFirControllers, matchTraconControllers } from './matchControllers';
import { sectorFeatures, sectorLabels } from './sectorFeatures';

/** From 0 to 10 degrees each way. */
const geometry: SectorGeometry = {
  type: 'Polygon',
  coordinates: [
    [
      [0, 0],
      [10, 0],
      [10, 10],
      [0, 10],
      [0, 0],
    ],
  ],
};
/**
 * All regions have the same square, as matching looks at names only.
 */
const fir = (id: string, icao: string, callsign?: string): VatsimFir => ({
  ...{ id, icao, name: id, callsign, boundaryId: id, geometry, oceanic: false },
});
const tracon = (id: string, prefixes: string[], suffix?: string) => ({
  ...{ id, name: id, prefixes, suffix, geometry },
});

/**
 * KZNY is there twice, under two callsigns for one boundary. JFK-F comes before NY because both
 * have the prefix JFK, and of equal matches the first in the list is taken.
 */
const dataset: VatsimSectorDataset = {
  version: { vatspy: '', simaware: '', builtAt: '' },
  firs: [
    fir('EGTT', 'EGTT', 'LON'),
    fir('EGTT-S', 'EGTT', 'LON_S'),
    fir('KZNY', 'KZNY', 'NY'),
    fir('KZNY', 'KZNY', 'ZNY'),
    fir('EDGG', 'EDGG'),
    fir('EDGG-B', 'EDGG', 'EDGG_B'),
    fir('LFFF', 'LFFF', 'PAR'),
    fir('LFRR', 'LFRR', 'BRE'),
    fir('ESAA-M', 'ESAA', 'ESMM'),
    fir('ESAA-O', 'ESAA', 'ESOS'),
  ],
  uirs: [{ icao: 'LFXX', name: 'France', firs: ['LFFF', 'LFRR'] }],
  tracons: [
    tracon('JFK-F', ['JFK'], 'F_APP'),
    tracon('EGLL-T', ['EGLL'], 'TWR'),
    tracon('NY', ['NY', 'JFK']),
    tracon('SCT', ['SCT', 'LAX']),
    tracon('LAX-U', ['LAX_U']),
  ],
};

// Each row tries another way to match: LON_S by its callsign, EDGG by the first part of one, ESAA
// by the icao and LFXX by the upper region. An empty text means no match.
test.each([
  ['LON_S_CTR', 'EGTT-S'],
  ['LON_S_2_CTR', 'EGTT-S'],
  ['LON_CTR', 'EGTT'],
  // London has no east, so that one has it all.
  ['LON_E_CTR', 'EGTT'],
  ['zny_ctr', 'KZNY'],
  ['EDGG_CTR', 'EDGG EDGG-B'],
  ['LFFF_CTR', 'LFFF'],
  ['ESAA_CTR', 'ESAA-M ESAA-O'],
  ['LFXX_N_CTR', 'LFFF LFRR'],
  ['LFXX_FSS', 'LFFF LFRR'],
  ['LON_S_APP', ''],
  ['LO_CTR', ''],
])('%s has the regions %s', (callsign, ids) => {
  const staffed = matchFirControllers(dataset, [{ callsign }]);
  expect(staffed.map(({ id }) => id).join(' ')).toBe(ids);
});

// NY and ZNY lead to different entries with the id KZNY, and the result is gathered by id.
test('callsigns that share a boundary light it once', () => {
  const both = [{ callsign: 'NY_CTR' }, { callsign: 'ZNY_A_CTR' }];
  expect(matchFirControllers(dataset, both)).toHaveLength(1);
  expect(firBoundaries(dataset).filter(({ id }) => id === 'KZNY')).toHaveLength(1);
});

// LAX_U_APP finds LAX-U since LAX_U is tried before LAX. JFK_TWR finds nothing, because an area
// without a suffix is for approach only.
test.each([
  ['JFK_F_APP', 'JFK-F'],
  ['JFK_APP', 'NY'],
  ['JFK_DEP', 'NY'],
  ['LAX_APP', 'SCT'],
  ['LAX_U_APP', 'LAX-U'],
  // Yuma is not New York,
  ['NYL_APP', ''],
  // nor does a second final controller make a suffix of another word.
  ['JFK_XF_APP', 'NY'],
  ['EGLL_S_TWR', 'EGLL-T'],
  ['JFK_TWR', ''],
  ['NY_CTR', ''],
])('%s has the approach area %s', (callsign, ids) => {
  const staffed = matchTraconControllers(dataset, [{ callsign }]);
  expect(staffed.map(({ id }) => id).join(' ')).toBe(ids);
});

test('a sector is named on its boundary, where that is nearest to its label point', () => {
  // The top edge is 1 degree from [4, 9], the left one 4, so the name moves up to [4, 10]. The
  // second region has no label point and starts from its north-west corner, [0, 10].
  const named = { ...fir('X', 'London / South'), label: [4, 9] as [number, number] };
  const { features } = sectorLabels({ firs: [named, fir('Y', 'EDGG')], tracons: [] });
  expect(features.map(({ geometry: { coordinates } }) => coordinates)).toEqual([
    [4, 10],
    [0, 10],
  ]);
  expect(features[0]?.properties.imageId).toBe('vatsim-sector-label-fir-london-south');
});

test('the date line is no border, though the file cuts regions in two there', () => {
  // The last two points both lie on the outer edge, which makes the closing side the seam.
  const half = (edge: number, inner: number) => [
    [edge, 0],
    [inner, 0],
    [inner, 10],
    [edge, 10],
    [edge, 0],
  ];
  const across: SectorGeometry = {
    type: 'MultiPolygon',
    coordinates: [[half(180, 170)], [half(-180, -170)]],
  };
  const upTo: SectorGeometry = { type: 'Polygon', coordinates: [half(180, 170)] };
  // The border is the second feature of a sector, after its area.
  const borders = (geometry: SectorGeometry) =>
    sectorFeatures([{ ...fir('NZZO', 'NZZO'), geometry }]).features[1]?.geometry.coordinates;
  // Each half loses its closing point and becomes an open line of four.
  expect(borders(across)).toEqual([half(180, 170).slice(0, 4), half(-180, -170).slice(0, 4)]);
  // Of a region that ends there, it is.
  expect(borders(upTo)).toEqual([half(180, 170)]);
});
