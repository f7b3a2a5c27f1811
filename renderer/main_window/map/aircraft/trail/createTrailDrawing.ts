import { looksStill, type Pose } from '@app/map/aircraft/looksStill';
import type { FlightReplay, LiveFlightState } from '@app/stores/useLiveFlightStore';
import type { TrackPoint } from '@common/sim/flights';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { tailStart, thinnedTrailFeatures, touchdownFeatures, trailFeatures } from './trailFeatures';
import { showTrail } from './trailLayers';

type FlownState = Pick<LiveFlightState, 'live' | 'landing'>;

interface DrawnTrail {
  flightId: string | undefined;
  landing: LiveFlightState['landing'];
  tail: number;
  end: TrackPoint | undefined;
}

const poseAt = ([, latitude, longitude]: TrackPoint): Pose => ({
  latitude,
  longitude,
  headingDeg: 0,
});

/**
 * Draws a flight's trail. A live one grows every second: only its latest part is drawn anew then, and
 * the rest, which ends where that begins, when it has become too long. Nothing is drawn for a step that
 * nobody would see.
 */
export function createTrailDrawing(map: MapLibreMap) {
  /** How the live trail on the map is divided; null while there is none. */
  let drawn: DrawnTrail | null = null;

  function drawReplay({ track, landings }: FlightReplay): void {
    drawn = null;
    showTrail(map, {
      history: thinnedTrailFeatures(track),
      live: trailFeatures([]),
      touchdowns: touchdownFeatures(landings),
    });
  }

  function drawLive({ live: { flight, track }, landing }: FlownState): void {
    const before = drawn?.flightId === flight?.id ? drawn : null;
    const end = track.at(-1);
    const hasMoved = !before?.end || !end || !looksStill(map, poseAt(before.end), poseAt(end));
    if (!hasMoved && landing === before.landing) return;
    const tail = tailStart(track.length, before?.tail ?? 0);
    if (tail !== before?.tail) {
      showTrail(map, { history: thinnedTrailFeatures(tail > 0 ? track.slice(0, tail + 1) : []) });
    }
    showTrail(map, {
      live: trailFeatures(track.slice(tail)),
      touchdowns: touchdownFeatures(landing && track.length > 0 ? [landing.report] : []),
    });
    drawn = { flightId: flight?.id, landing, tail, end };
  }

  return ({ replay, ...flown }: FlownState & Pick<LiveFlightState, 'replay'>): void =>
    replay ? drawReplay(replay) : drawLive(flown);
}
