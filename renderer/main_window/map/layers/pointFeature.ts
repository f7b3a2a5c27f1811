/*
 * Makes a GeoJSON point of a position, longitude first, and carries the given properties along
 * unchanged.
 */
import { type Position, toLonLat } from '@common/geo/position';
import type { Feature, Point } from 'geojson';

export const pointFeature = <Properties extends Feature['properties']>(
  place: Position,
  properties: Properties,
): Feature<Point, Properties> => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates: toLonLat(place) },
  properties,
});
