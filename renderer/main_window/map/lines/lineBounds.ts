import type { LonLat } from '@common/geo/position';

/** The corners of the box around a line: east may lie beyond the date line. */
export function lineBounds(line: readonly LonLat[]): [LonLat, LonLat] | null {
  if (line.length === 0) return null;
  const longitudes = line.map(([longitude]) => longitude);
  const latitudes = line.map(([, latitude]) => latitude);
  return [
    [Math.min(...longitudes), Math.min(...latitudes)],
    [Math.max(...longitudes), Math.max(...latitudes)],
  ];
}
