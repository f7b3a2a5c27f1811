import { type Position, toLonLat } from '@common/geo/position';
import type { Feature, Point } from 'geojson';

export const pointFeature = (
  place: Position,
  properties: Feature['properties'],
): Feature<Point> => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates: toLonLat(place) },
  properties,
});
