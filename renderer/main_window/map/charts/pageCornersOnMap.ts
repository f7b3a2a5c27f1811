import { unwrapLine, unwrapLongitude } from '@common/geo/angles';
import { degToRad, radToDeg } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { add, type Complex, divide, interpolate, multiply, subtract } from './complex';
import type { Four, GeoPdfGeoreference, PagePoint } from './readGeoPdfGeoreference';

/**
 * Where the corners of a page belong on the map, which stretches a picture evenly between them.
 *
 * No projection is even over a whole page: this one is right at the airport, and at 20 miles off by
 * half the width of a printed line. Without an airport it is right in the middle of the chart.
 *
 * Null for a page whose places make no area, or reach a pole.
 */
export function pageCornersOnMap(
  georeference: GeoPdfGeoreference,
  corners: Four<PagePoint>,
  airport: LonLat | null,
): Four<LonLat> | null {
  const places = placeCorners(georeference, corners, airport);
  return isOnMap(places) ? places : null;
}

/** A smaller page is a slip in its data. */
const MIN_SIDE_DEG = 0.001;

function isOnMap(places: Four<LonLat>): boolean {
  const sides = ([0, 1] as const).map((axis) => {
    const values = places.map((place) => place[axis]);
    return Math.max(...values) - Math.min(...values);
  });
  return (
    sides.every((side) => side > MIN_SIDE_DEG) &&
    places.every(([, latitude]) => Math.abs(latitude) < 90)
  );
}

function placeCorners(
  { points, positions, isProjected }: GeoPdfGeoreference,
  corners: Four<PagePoint>,
  airport: LonLat | null,
): Four<LonLat> {
  const places = unwrapLine(positions);
  if (!isProjected) return mapFour(corners, (corner) => blend(points, places, corner));

  // Charts keep all angles, and so does this plane. Between two such drawings, the curve through four
  // points is right to centimetres, whatever the chart's own projection.
  const onPlane = places.map(toPlane);
  const planeAt = (point: Complex) => interpolate(points, onPlane, point);
  const anchor: Complex = airport
    ? interpolate(onPlane, points, toPlane(besideFirst(places, airport)))
    : divide(add(points[0], points[2]), [2, 0]);
  const aside: Complex = [50, 0];
  const stretch = divide(
    subtract(planeAt(add(anchor, aside)), planeAt(subtract(anchor, aside))),
    add(aside, aside),
  );
  return mapFour(corners, (corner) =>
    fromPlane(add(planeAt(anchor), multiply(stretch, subtract(corner, anchor)))),
  );
}

function mapFour<From, To>([a, b, c, d]: Four<From>, change: (one: From) => To): Four<To> {
  return [change(a), change(b), change(c), change(d)];
}

/** Across the date line, longitudes go on beyond ±180. */
const besideFirst = ([first]: readonly LonLat[], [longitude, latitude]: LonLat): LonLat => [
  unwrapLongitude(first?.[0] ?? longitude, longitude),
  latitude,
];

/** On an even grid of degrees. */
function blend(
  [[left, bottom], , [right, top]]: Four<PagePoint>,
  places: readonly LonLat[],
  [x, y]: PagePoint,
): LonLat {
  const s = (x - left) / (right - left);
  const t = (y - bottom) / (top - bottom);
  const shares = [(1 - s) * (1 - t), s * (1 - t), s * t, (1 - s) * t];
  const sum = (axis: 0 | 1) =>
    places.reduce((total, place, index) => total + place[axis] * (shares[index] ?? 0), 0);
  return [sum(0), sum(1)];
}

/** How much flatter the earth is than a ball, as charts have it (GRS 80, WGS 84). */
const ECCENTRICITY = Math.sqrt(0.006_694_38);

/** The Mercator projection of the flattened earth. */
function toPlane([longitude, latitude]: LonLat): Complex {
  const sine = Math.sin(degToRad(latitude));
  return [degToRad(longitude), Math.atanh(sine) - flattening(sine)];
}

function fromPlane([x, y]: Complex): LonLat {
  let sine = Math.tanh(y);
  // Each step is right to two more digits.
  for (let step = 0; step < 6; step++) sine = Math.tanh(y + flattening(sine));
  return [radToDeg(x), radToDeg(Math.asin(sine))];
}

const flattening = (sine: number) => ECCENTRICITY * Math.atanh(ECCENTRICITY * sine);
