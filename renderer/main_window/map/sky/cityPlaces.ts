import { degToRad, radToDeg } from '@common/geo/greatCircle';
import type { FeatureCollection, Point } from 'geojson';
import CITY_POINTS from './cityPoints.json';
import { nightFactor } from './nightFactor';
import type { SubsolarPoint } from './subsolarPoint';

interface CityLight {
  /** The city's size, from 0 to 3. */
  t: number;
  /** How dark the night is there, from 0 to 1. */
  n: number;
}

/** The cities where it is night or dusk while the sun stands overhead at this place. */
export function cityPlaceFeatures({
  latitude,
  lon,
}: SubsolarPoint): FeatureCollection<Point, CityLight> {
  const declination = degToRad(latitude);
  const [sine, cosine] = [Math.sin(declination), Math.cos(declination)];
  const features = CITY_POINTS.flatMap(([longitude = 0, cityLatitude = 0, t = 0]) => {
    const phi = degToRad(cityLatitude);
    const height =
      Math.sin(phi) * sine + Math.cos(phi) * cosine * Math.cos(degToRad(longitude - lon));
    const n = Math.round(100 * nightFactor(radToDeg(Math.asin(height)))) / 100;
    if (n === 0) return [];
    const geometry: Point = { type: 'Point', coordinates: [longitude, cityLatitude] };
    return [{ type: 'Feature' as const, geometry, properties: { t, n } }];
  });
  return { type: 'FeatureCollection', features };
}
