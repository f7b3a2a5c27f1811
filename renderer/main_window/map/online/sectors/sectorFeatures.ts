import { pointFeature } from '@app/map/layers/pointFeature';
import type { SectorGeometry, VatsimFir, VatsimTracon } from '@common/feeds/vatsimSectors';
import { fromLonLat, type LonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { Feature, FeatureCollection, Point } from 'geojson';

export type SectorKind = 'fir' | 'tracon';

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

export const sectorAreas = (
  sectors: readonly (VatsimFir | VatsimTracon)[],
): FeatureCollection<SectorGeometry> => ({
  type: 'FeatureCollection',
  features: sectors.map(({ id, name, geometry }) => ({
    type: 'Feature',
    properties: { id, name },
    geometry,
  })),
});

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
  const rings = outerRings(geometry);
  const place = nearestOnRings(rings, labelPoint ?? northWestCorner(rings));
  const name = label.toLowerCase().replace(/[^a-z\d_-]+/g, '-');
  const imageId = `vatsim-sector-label-${kind}-${name}`;
  return pointFeature(fromLonLat(place), { id, label, kind, imageId });
}

/** GeoJSON's points may have a height too. */
const outerRings = ({ type, coordinates }: SectorGeometry): LonLat[][] =>
  (type === 'Polygon' ? [coordinates] : coordinates).map(([outer = []]) =>
    outer.map(([longitude = 0, latitude = 0]) => [longitude, latitude]),
  );

function northWestCorner(rings: readonly LonLat[][]): LonLat {
  const points = rings.flat();
  return [
    points.reduce((west, [longitude]) => Math.min(west, longitude), 180),
    points.reduce((north, [, latitude]) => Math.max(north, latitude), -90),
  ];
}

/** In plain degrees: the label only has to stand somewhere sensible. */
function nearestOnRings(rings: readonly LonLat[][], place: LonLat): LonLat {
  let nearest = place;
  let nearestDistance = Number.POSITIVE_INFINITY;
  for (const ring of rings) {
    for (const [index, start] of ring.entries()) {
      const end = ring[index + 1];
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
  if (lengthSquared === 0) return start;
  const along = (place[0] - start[0]) * east + (place[1] - start[1]) * north;
  const share = clamp(along / lengthSquared, 0, 1);
  return [start[0] + share * east, start[1] + share * north];
}
