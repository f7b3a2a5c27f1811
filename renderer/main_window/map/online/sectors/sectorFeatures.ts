/*
 * Turns sectors into GeoJSON for the map: an area and a border for each, and a point for the name
 * of each staffed one. Borders and names both start from bordersOf, which flattens a geometry into
 * lines and leaves out the seam of a sector cut at the date line. A name's place is then moved to
 * the nearest point on those lines.
 */
import { pointFeature } from '@app/map/layers/pointFeature';
import type { SectorGeometry, VatsimFir, VatsimTracon } from '@common/feeds/vatsimSectors';
import { fromLonLat, type LonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { Feature, FeatureCollection, MultiLineString, Point } from 'geojson';

export type SectorKind = 'fir' | 'tracon';

/** Files round it now and then. */
const DATE_LINE_DEG = 179.999;

/** The sectors that have a controller. */
export interface StaffedSectors {
  firs: readonly VatsimFir[];
  tracons: readonly VatsimTracon[];
}

interface SectorLabel {
  id: string;
  label: string;
  kind: SectorKind;
  imageId: string;
}

/** Each sector as its area and, apart from that, its border. */
export const sectorFeatures = (
  sectors: readonly (VatsimFir | VatsimTracon)[],
): FeatureCollection<SectorGeometry | MultiLineString> => ({
  type: 'FeatureCollection',
  features: sectors.flatMap(({ id, geometry }) => [
    { type: 'Feature', properties: { id, part: 'area' }, geometry },
    {
      type: 'Feature',
      properties: { id, part: 'border' },
      geometry: { type: 'MultiLineString', coordinates: bordersOf(geometry) },
    },
  ]),
});

/**
 * A region is labelled with its icao, so EGTT and EGTT-S both read EGTT, and an approach area with
 * its id.
 */
export const sectorLabels = ({
  firs,
  tracons,
}: StaffedSectors): FeatureCollection<Point, SectorLabel> => ({
  type: 'FeatureCollection',
  features: [
    ...firs.map((fir) => sectorLabelFeature('fir', fir.icao, fir)),
    ...tracons.map((tracon) => sectorLabelFeature('tracon', tracon.id, tracon)),
  ],
});

/** The name stands on the boundary, where it covers nothing of what the sector holds. */
function sectorLabelFeature(
  kind: SectorKind,
  label: string,
  { id, geometry, label: labelPoint }: VatsimFir | VatsimTracon,
): Feature<Point, SectorLabel> {
  const borders = bordersOf(geometry);
  // The corner is that of the bounding box and may lie off the border, so it is moved onto it as
  // well.
  const place = nearestOnLines(borders, labelPoint ?? northWestCorner(borders));
  // A run of other characters becomes one hyphen: "London / South" gives london-south. The kind
  // belongs in the image's id because it decides the colour.
  const name = label.toLowerCase().replace(/[^a-z\d_-]+/g, '-');
  const imageId = `vatsim-sector-label-${kind}-${name}`;
  return pointFeature(fromLonLat(place), { id, label, kind, imageId });
}

/** GeoJSON's points may have a height too. */
function bordersOf({ type, coordinates }: SectorGeometry): LonLat[][] {
  // A lone polygon is wrapped in a list, so that both types flatten to rings, holes included.
  const rings = (type === 'Polygon' ? [coordinates] : coordinates)
    .flat()
    .map((ring) => ring.map(([longitude = 0, latitude = 0]): LonLat => [longitude, latitude]));
  // A sector that lies across the date line is cut in two there, which makes no border.
  const isCut = [1, -1].every((side) =>
    rings.flat().some(([longitude]) => side * longitude >= DATE_LINE_DEG),
  );
  return isCut ? rings.flatMap(withoutDateLine) : rings;
}

/**
 * Breaks the ring at each edge that has both ends on the date line. With longitudes 180, 170, 170,
 * 180, 180 the first four points stay together, and the last, alone in a new line, is dropped.
 */
function withoutDateLine(ring: readonly LonLat[]): LonLat[][] {
  const isOnDateLine = (point: LonLat | undefined) => Math.abs(point?.[0] ?? 0) >= DATE_LINE_DEG;
  const lines: LonLat[][] = [[]];
  for (const [index, point] of ring.entries()) {
    if (isOnDateLine(point) && isOnDateLine(ring[index - 1])) lines.push([]);
    lines.at(-1)?.push(point);
  }
  return lines.filter((line) => line.length > 1);
}

function northWestCorner(lines: readonly LonLat[][]): LonLat {
  const points = lines.flat();
  return [
    points.reduce((west, [longitude]) => Math.min(west, longitude), 180),
    points.reduce((north, [, latitude]) => Math.max(north, latitude), -90),
  ];
}

/** In plain degrees: the label only has to stand somewhere sensible. */
function nearestOnLines(lines: readonly LonLat[][], place: LonLat): LonLat {
  // Stays the answer where there is no edge at all.
  let nearest = place;
  let nearestDistance = Number.POSITIVE_INFINITY;
  for (const line of lines) {
    for (const [index, start] of line.entries()) {
      const end = line[index + 1];
      if (!end) continue;
      const candidate = nearestOnEdge(start, end, place);
      const distance = Math.hypot(candidate[0] - place[0], candidate[1] - place[1]);
      if (distance >= nearestDistance) continue;
      nearest = candidate;
      nearestDistance = distance;
    }
  }
  return nearest;
}

function nearestOnEdge(start: LonLat, end: LonLat, place: LonLat): LonLat {
  const [east, north] = [end[0] - start[0], end[1] - start[1]];
  const lengthSquared = east ** 2 + north ** 2;
  // A repeated point would otherwise make the share zero divided by zero.
  if (lengthSquared === 0) return start;
  const along = (place[0] - start[0]) * east + (place[1] - start[1]) * north;
  // From [10, 10] to [0, 10] with the place at [4, 9], 60 / 100 gives a share of 0.6 and the point
  // [4, 10]. The clamp stops at the edge's ends.
  const share = clamp(along / lengthSquared, 0, 1);
  return [start[0] + share * east, start[1] + share * north];
}
