import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import { countTrackPoint, trackPointAt } from './flightTotals';
import type { RecorderFrame } from './recorderFrame';
import { sketchRoute } from './routeSketch';

const POINT_EVERY_S = 1;
const HAND_OVER_EVERY_MS = 1000;

/** The track of a flight: grows by a point each second, and hands new ones over about as often. */
export function createFlightTrack(flight: FlightRecord, handOver: (points: TrackPoint[]) => void) {
  const points: TrackPoint[] = [];
  let pending: TrackPoint[] = [];
  let lastPointS = Number.NEGATIVE_INFINITY;
  let lastHandOverAt = flight.startedAt;

  function add(point: TrackPoint, previous: TrackPoint | undefined): void {
    countTrackPoint(flight, point, previous);
    points.push(point);
    pending.push(point);
  }

  function flush(): void {
    if (pending.length === 0) return;
    const fresh = pending;
    pending = [];
    flight.preview = sketchRoute(points);
    handOver(fresh);
  }

  return {
    points: () => [...points],
    flush,
    add(further: readonly TrackPoint[]): void {
      for (const point of further) add(point, points.at(-1));
      flush();
    },
    follow(frame: RecorderFrame): void {
      const sinceS = frame.simTimeS - lastPointS;
      if (sinceS < 0 || sinceS >= POINT_EVERY_S) {
        // The clock goes back when a flight is loaded again: nobody flew from where the last one was.
        add(trackPointAt(frame), sinceS < 0 ? undefined : points.at(-1));
        lastPointS = frame.simTimeS;
      }
      if (frame.at - lastHandOverAt >= HAND_OVER_EVERY_MS) {
        lastHandOverAt = frame.at;
        flush();
      }
    },
  };
}
