import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import { countTrackPoint, trackPointAt } from './flightTotals';
import type { RecorderFrame } from './recorderFrame';
import { sketchRoute } from './routeSketch';

const POINT_EVERY_S = 1;
const HAND_OVER_EVERY_MS = 1000;

/** The track of a flight: grows by a point each second, and hands new ones over about as often. */
export function createFlightTrack(
  flight: FlightRecord,
  handOver: (points: TrackPoint[]) => void,
  now: () => number,
) {
  const points: TrackPoint[] = [];
  let pending: TrackPoint[] = [];
  let lastPointS = Number.NEGATIVE_INFINITY;
  let lastHandOverAt = flight.startedAt;

  function addPoint(frame: RecorderFrame, previous: TrackPoint | undefined): void {
    const point = trackPointAt(frame);
    countTrackPoint(flight, point, previous);
    points.push(point);
    pending.push(point);
    lastPointS = frame.simTimeS;
  }

  function flush(): void {
    lastHandOverAt = now();
    if (pending.length === 0) return;
    const fresh = pending;
    pending = [];
    flight.preview = sketchRoute(points);
    handOver(fresh);
  }

  return {
    points: () => [...points],
    flush,
    follow(frame: RecorderFrame): void {
      const sinceS = frame.simTimeS - lastPointS;
      // The clock goes back when a flight is loaded again: nobody flew from where the last one was.
      if (sinceS < 0) addPoint(frame, undefined);
      else if (sinceS >= POINT_EVERY_S) addPoint(frame, points.at(-1));
      // The computer's clock can be set back, too.
      if (Math.abs(frame.at - lastHandOverAt) >= HAND_OVER_EVERY_MS) flush();
    },
  };
}
