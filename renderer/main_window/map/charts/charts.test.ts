/*
 * Follows a page from the bytes of its PDF to its corners on the map: readGeoPdfGeoreference reads
 * the frame and its places, pageCornersOnMap lays the page by them. The pdf helper writes a small
 * file from PLATE with some fields swapped, and drawnAt imitates the map's stretching, so that a
 * known point of the page can be compared with its true place.
 */
import { haversineMetres } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { expect, test } from 'vitest';
import { pageCornersOnMap } from './pageCornersOnMap';
import { type Four, type PagePoint, readGeoPdfGeoreference } from './readGeoPdfGeoreference';

/** The frame of a real approach plate, whose airport stands at a known point of the page. */
const PLATE = {
  BBox: '9.18 2.628 378.18 591.372',
  LPTS: '0.1 0.1 0.9 0.1 0.9 0.9 0.1 0.9',
  GPTS: '41.688146 -89.541788 41.688207 -88.916185 42.436526 -88.912484 42.436464 -89.545753',
  GCS: '<< /Type /PROJCS /WKT (PROJCS["Lambert",GEOGCS["NAD83"]]) >>',
};
/**
 * Longitude comes first here, latitude first in GPTS.
 */
const ROCKFORD: LonLat = [-89.09722, 42.19536];
const ROCKFORD_ON_PAGE = [255.39, 380.5] as const;
/**
 * From the top left clockwise; y points up, so the top edge is at 594.
 */
const CORNERS: Four<PagePoint> = [
  [0, 594],
  [387.5, 594],
  [387.5, 0],
  [0, 0],
];

/**
 * What is passed as `more` follows the viewport, as room for an object that /GCS refers to.
 */
const pdf = (fields: Partial<typeof PLATE>, more = '') => {
  const { BBox, LPTS, GPTS, GCS } = { ...PLATE, ...fields };
  const viewport = `/VP [<< /BBox [${BBox}] /Measure << /GPTS [${GPTS}] /LPTS [${LPTS}] /GCS ${GCS} >> >>]`;
  return new TextEncoder().encode(`%PDF-1.7\n${viewport}\n${more}`);
};

/** Where the map draws a point of a picture that it stretches between four corners. */
function drawnAt(corners: Four<LonLat> | null, [x, y]: PagePoint): LonLat {
  if (!corners) throw new Error('Unplaced');
  const [topLeft, topRight, , bottomLeft] = corners;
  // The map is even in this northing, not in latitude, so the blending happens here and the result
  // is turned back at the end.
  const northing = (latitude: number) => Math.atanh(Math.sin((latitude * Math.PI) / 180));
  // For ROCKFORD_ON_PAGE these are about 0.659 and 0.359.
  const [right, down] = [x / 387.5, 1 - y / 594];
  const north =
    northing(topLeft[1]) +
    right * (northing(topRight[1]) - northing(topLeft[1])) +
    down * (northing(bottomLeft[1]) - northing(topLeft[1]));
  return [
    topLeft[0] + right * (topRight[0] - topLeft[0]) + down * (bottomLeft[0] - topLeft[0]),
    (Math.asin(Math.tanh(north)) * 180) / Math.PI,
  ];
}
const metresBetween = (a: LonLat, b: LonLat) => haversineMetres(a[1], a[0], b[1], b[0]);

test.each([
  ['in its place', pdf({})],
  ['in another object', pdf({ GCS: '12 0 R' }, `12 0 obj ${PLATE.GCS} endobj`)],
])('a plate lies where its airport is, its projection named %s', (_, plate) => {
  const georeference = readGeoPdfGeoreference(plate);
  if (!georeference) throw new Error('Unread');
  const corners = pageCornersOnMap(georeference, CORNERS, ROCKFORD);
  expect(metresBetween(drawnAt(corners, ROCKFORD_ON_PAGE), ROCKFORD)).toBeLessThan(3);
  // Without the airport, the middle of the chart is right.
  const centred = pageCornersOnMap(georeference, CORNERS, null);
  // The limit is wider than the 3 metres above, since the page is now fitted at the middle of the
  // frame and the airport lies away from it.
  expect(metresBetween(drawnAt(centred, ROCKFORD_ON_PAGE), ROCKFORD)).toBeLessThan(40);
});

test('a page without a projection is an even grid of degrees, also across the date line', () => {
  const plate = pdf({
    BBox: '0 0 387.5 594',
    LPTS: '0 0 1 0 1 1 0 1',
    GPTS: '51 179.5 51 -179.5 52 -179.5 52 179.5',
    GCS: '<< /Type /GEOGCS /EPSG 4326 >>',
  });
  const georeference = readGeoPdfGeoreference(plate);
  // The frame fills the page, so its corners get the four places themselves, from the top left on.
  // Longitude -179.5 goes on as 180.5, which keeps the page one degree wide.
  expect(georeference && pageCornersOnMap(georeference, CORNERS, null)).toEqual([
    [179.5, 52],
    [180.5, 52],
    [180.5, 51],
    [179.5, 51],
  ]);
});

// Each page fails for its own reason: no lists at all, six numbers instead of eight, a latitude
// above 90, a second corner at 0.1 where the first has 0.2, and a width of zero.
test.each([
  ['no viewport', new TextEncoder().encode('%PDF-1.7')],
  ['too few places', pdf({ GPTS: '41 -89 41 -88 42 -88' })],
  ['places off the earth', pdf({ GPTS: PLATE.GPTS.replace('41.688146', '141.688146') })],
  ['a slanted frame', pdf({ LPTS: '0.1 0.2 0.9 0.1 0.9 0.9 0.1 0.9' })],
  ['a frame without size', pdf({ BBox: '9 2 9 591' })],
])('a page with %s has no place', (_, plate) => {
  expect(readGeoPdfGeoreference(plate)).toBeNull();
});

const EVEN_DEGREES = { GCS: '<< /Type /GEOGCS >>' };
// These pages can be read, so the refusal must come from pageCornersOnMap.
test.each([
  ['at a pole', pdf({ GPTS: '89 0 89 1 90 1 90 0' })],
  ['at a pole, on an even grid', pdf({ ...EVEN_DEGREES, GPTS: '89 0 89 1 90 1 90 0' })],
  ['that are one', pdf({ GPTS: '41.6 -89.5 '.repeat(4) })],
  ['that are one, on an even grid', pdf({ ...EVEN_DEGREES, GPTS: '0 0 '.repeat(4) })],
])('a page with places %s can not lie on the map', (_, plate) => {
  const georeference = readGeoPdfGeoreference(plate);
  if (!georeference) throw new Error('Unread');
  // On a projected page the airport changes how the anchor is found, so both ways are tried.
  for (const airport of [null, ROCKFORD]) {
    expect(pageCornersOnMap(georeference, CORNERS, airport)).toBeNull();
  }
});
