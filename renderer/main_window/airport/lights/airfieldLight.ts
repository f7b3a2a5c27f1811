import type { LonLat } from '@common/geo/position';
import type { FeatureCollection, MultiPoint } from 'geojson';

export const airportLightColors = {
  white: '#fffaeb',
  amber: '#ffbe3c',
  green: '#50ff78',
  blue: '#5a96ff',
  red: '#ff463c',
} as const;

/** What the map tells lights apart by. */
interface LightLook {
  type?: string;
  color: keyof typeof airportLightColors;
  /** How many times as large as others. */
  size?: number;
}

export interface AirfieldLight extends LightLook {
  position: LonLat;
}

/** One feature for all lights that look the same: thousands of single ones would keep the map busy. */
export function lightFeatures(
  lights: readonly AirfieldLight[],
): FeatureCollection<MultiPoint, LightLook> {
  const alike = Map.groupBy(lights, ({ type, color, size }) => [type, color, size].join());
  return {
    type: 'FeatureCollection',
    features: [...alike.values()].flatMap(([first, ...others]) => {
      if (!first) return [];
      const { type, color, size } = first;
      return {
        type: 'Feature',
        geometry: {
          type: 'MultiPoint',
          coordinates: [first, ...others].map(({ position }) => position),
        },
        properties: { type, color, size },
      };
    }),
  };
}
