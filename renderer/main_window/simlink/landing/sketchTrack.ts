import { unwrapLine } from '@common/geo/angles';
import type { FlightRecord } from '@common/sim/flights';

const MARGIN_PX = 6;
/** Degrees: what moves less than this is drawn as a dot and not blown up. */
const MIN_SPAN = 0.0001;

/** Fits the places of a track into a picture of this size, in pixels. */
export function sketchTrack(
  preview: FlightRecord['preview'],
  width: number,
  height: number,
): [x: number, y: number][] {
  const line = unwrapLine(preview.map(([latitude, longitude]) => [longitude, latitude]));
  const longitudes = line.map(([longitude]) => longitude);
  const latitudes = line.map(([, latitude]) => latitude);
  const west = Math.min(...longitudes);
  const north = Math.max(...latitudes);
  const south = Math.min(...latitudes);

  const shrink = Math.cos((((north + south) / 2) * Math.PI) / 180);
  const spanX = Math.max(MIN_SPAN, (Math.max(...longitudes) - west) * shrink);
  const spanY = Math.max(MIN_SPAN, north - south);
  const scale = Math.min((width - 2 * MARGIN_PX) / spanX, (height - 2 * MARGIN_PX) / spanY);
  const left = (width - spanX * scale) / 2;
  const top = (height - spanY * scale) / 2;
  const toTenth = (value: number) => Math.round(10 * value) / 10;
  return line.map(([longitude, latitude]) => [
    toTenth(left + (longitude - west) * shrink * scale),
    toTenth(top + (north - latitude) * scale),
  ]);
}
