import type { FlightRecord, TrackPoint } from '@common/sim/flights';

type Sketch = FlightRecord['preview'];

/** In a picture as small as a flight's sketch, more can't be told apart. */
const MOST_PLACES = 32;
/** About ten metres. */
const DIGITS = 1e4;
const round = (degrees: number) => Math.round(degrees * DIGITS) / DIGITS;

/** Places that lie evenly along the way, the first and the last among them. */
export function thinOut<Place>(places: readonly Place[], most = MOST_PLACES): Place[] {
  const stride = Math.max(1, Math.ceil((places.length - 1) / (most - 1)));
  return places.filter((_place, index) => index % stride === 0 || index === places.length - 1);
}

export const sketchRoute = (track: readonly TrackPoint[]): Sketch =>
  thinOut(track).map(([, latitude, longitude]) => [round(latitude), round(longitude)]);

/** For sketches that have more detail than anybody sees. */
export const thinSketch = (places: Sketch): Sketch =>
  thinOut(places).map(([latitude, longitude]) => [round(latitude), round(longitude)]);
