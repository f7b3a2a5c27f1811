import { setGeoJsonSource } from '@app/map/layers/sources';
import { isStyleReady } from '@app/map/layers/styleReady';
import { longitudeDelta, normalizeDegrees, signedAngle, unwrapLongitude } from '@common/geo/angles';
import { degToRad, destinationPoint, radToDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { Feature, Geometry, Point } from 'geojson';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { middleOfLeg } from './routeLine';

interface LegAnchor extends Position {
  /** The leg's direction on a map that has north at the top, clockwise from there. */
  direction: number;
}

/** Where the text of a leg stands, in the middle of its line on the map. */
export function legAnchor(from: Position, to: Position): LegAnchor {
  const [a, b] = middleOfLeg(from, to);
  const deltaLon = longitudeDelta(a.longitude, b.longitude);
  const [yA, yB] = [mercatorY(a.latitude), mercatorY(b.latitude)];
  return {
    longitude: signedAngle(a.longitude + deltaLon / 2),
    latitude: 2 * (radToDeg(Math.atan(Math.exp((yA + yB) / 2))) - 45),
    direction: normalizeDegrees(radToDeg(Math.atan2(degToRad(deltaLon), yB - yA))),
  };
}

const mercatorY = (latitude: number) => Math.log(Math.tan(degToRad(45 + latitude / 2)));

/** Features without a direction are the lines themselves, or anything else that needs no turning. */
export type LineLabels = Feature<Geometry, { direction?: number; [name: string]: unknown }>[];

export const lineLabel = <Properties extends object>(
  { longitude, latitude, direction }: LegAnchor,
  properties: Properties,
): Feature<Point, Properties & { direction: number }> => ({
  type: 'Feature',
  geometry: { type: 'Point', coordinates: [longitude, latitude] },
  properties: { ...properties, direction },
});

/**
 * Puts texts along lines on the map, and turns over those that would stand on their heads, however
 * the pilot turns the map. They get `rotate`, and `arrow`: where the line leads as the text is read.
 * Answers how to stop.
 */
export function showLineLabels(
  map: MapLibreMap,
  sourceId: string,
  features: LineLabels,
): () => void {
  let shown: string | null = null;
  function turn(): void {
    if (!isStyleReady(map)) return;
    const isBack = features.map((feature) => leadsLeft(map, feature));
    const turned = isBack.map(Number).join('');
    if (turned === shown) return;
    shown = turned;
    setGeoJsonSource(map, sourceId, {
      type: 'FeatureCollection',
      features: features.map((feature, index) => alongLine(feature, isBack[index] ?? false)),
    });
  }
  turn();
  map.on('move', turn);
  return () => map.off('move', turn);
}

function alongLine(feature: LineLabels[number], isBack: boolean): LineLabels[number] {
  const { direction } = feature.properties;
  if (direction === undefined) return feature;
  const rotate = direction - (isBack ? 270 : 90);
  return {
    ...feature,
    properties: { ...feature.properties, rotate, arrow: isBack ? 'back' : 'forward' },
  };
}

const STEP_NM = 10;
/** So that upright lines don't turn over and back when the sums don't come out even. */
const TOLERANCE_DEG = 0.1;

/** Whether a line goes to the left on the screen, or straight down. */
function leadsLeft(map: MapLibreMap, { geometry, properties }: LineLabels[number]): boolean {
  if (geometry.type !== 'Point' || properties.direction === undefined) return false;
  const [longitude = 0, latitude = 0] = geometry.coordinates;
  const ahead = destinationPoint({ longitude, latitude }, properties.direction, STEP_NM);
  const from = map.project([longitude, latitude]);
  const to = map.project([unwrapLongitude(longitude, ahead.longitude), ahead.latitude]);
  const onScreen = radToDeg(Math.atan2(to.x - from.x, from.y - to.y));
  return normalizeDegrees(onScreen + TOLERANCE_DEG) >= 180;
}
