/*
 * Plays a flight back on the map with a marker that moves along its track and a camera that can
 * follow it. playReplay runs while the replay is playing, and showReplay listens to the store.
 * Each change of the replay there goes to move, which shifts the marker, opens airports near the
 * way, and has the camera follow, fly in or let go.
 */
import { flyTo } from '@app/map/flyTo';
import { keepFramed } from '@app/map/keepFramed';
import { useMap } from '@app/map/MapContext';
import { type FlightReplay, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { AIRCRAFT_MOVE, createFollowCamera } from './createFollowCamera';
import type { Pose } from './looksStill';
import { GLIDE_MS } from './ownship/watchOwnship';
import { followOneAircraft } from './replay/followOneAircraft';
import { frameTrack } from './replay/frameTrack';
import { openAirportsOnWay } from './replay/openAirportsOnWay';
import { playReplay } from './replay/playReplay';
import { createReplayMarker } from './replay/replayMarker';
import { replayPositionAt } from './replay/replayPosition';

const SCRUB_MS = 300;
const APPROACH_MS = 800;
/** Near enough to see the aircraft taxi. */
const START_ZOOM = 15;
/** Farther out one sees the way and not the aircraft, and north stays up. */
const HEADING_UP_ZOOM = 9;

/** Moves the replay on and follows it with the camera. */
export function useReplayPlayback(): void {
  const map = useMap();
  const flightId = useLiveFlightStore(({ replay }) => replay?.flightId);
  const isPlaying = useLiveFlightStore(({ replay }) => replay?.playing === true);
  const isOverview = useLiveFlightStore(({ replay }) => replay?.isOverview === true);
  // Depends on the flight's id and not on the replay itself, which changes with the cursor.
  // Otherwise marker and camera would be rebuilt at each step.
  useEffect(
    () => (flightId === undefined ? undefined : showReplay(map, isOverview)),
    [map, flightId, isOverview],
  );
  useEffect(() => (isPlaying ? playReplay() : undefined), [isPlaying]);
}

function showReplay(map: MapLibreMap, isOverview: boolean): (() => void) | undefined {
  const { replay, setReplayFollow } = useLiveFlightStore.getState();
  const start = replay && replayPositionAt(replay.track, replay.cursorMs);
  if (!start) return undefined;

  const marker = createReplayMarker(map, start);
  const camera = createFollowCamera(map, () => setReplayFollow(false));
  const openAirportNear = openAirportsOnWay(replay);
  const isHeadingUp = (zoom = map.getZoom()) => zoom >= HEADING_UP_ZOOM;
  const bearingAt = ({ headingDeg }: Pose) => (isHeadingUp() ? camera.bearingFor(headingDeg) : 0);
  /** Whether the map lay heading up when it flew to the aircraft; null while it isn't over it. */
  let flewHeadingUp: boolean | null = null;

  /** Flies to where the aircraft will be by then. */
  function approach({ track, cursorMs, playing, speed }: FlightReplay, zoom = map.getZoom()): void {
    // While playing, the aircraft moves on during the camera's flight. At speed 10 that is 10 ×
    // 800 ms, so from a cursor at 60,000 the camera aims for 68,000.
    const arrival = replayPositionAt(track, cursorMs + (playing ? speed * APPROACH_MS : 0));
    if (!arrival) return;
    camera.holdWheel(true);
    // Judged by the zoom at the end of the flight, since the flight itself may cross the limit.
    flewHeadingUp = isHeadingUp(zoom);
    const bearing = flewHeadingUp ? arrival.headingDeg : 0;
    flyTo(map, arrival, { zoom, bearing, duration: APPROACH_MS }, AIRCRAFT_MOVE);
  }

  function move(next: FlightReplay, before: FlightReplay | null): void {
    const position = replayPositionAt(next.track, next.cursorMs);
    if (!position) return;
    const durationMs = next.playing ? GLIDE_MS : SCRUB_MS;
    // With neither the cursor nor following changed, something else about the replay did, and
    // there is nothing to move.
    if (next.cursorMs !== before?.cursorMs) marker.moveTo(position, durationMs);
    else if (next.follow === before.follow) return;

    const { lat: latitude, lng: longitude } = map.getCenter();
    openAirportNear(position, next.follow ? position : { latitude, longitude });

    // Having flown in heading up at zoom 10, a map zoomed out to 8 no longer matches, so a new
    // approach turns it north up. While a zoom is under way that waits, which also keeps an
    // approach from being started over at each step.
    if (!next.follow) {
      // Null equals neither true nor false, so when following resumes the camera flies to the
      // aircraft first.
      flewHeadingUp = null;
      camera.holdWheel(false);
    } else if (flewHeadingUp === isHeadingUp())
      camera.follow({ ...position, headingDeg: bearingAt(position) }, durationMs);
    else if (!map.isZooming()) approach(next);
  }

  // Only one camera may steer the map, so the one on the own aircraft gives way.
  useMapStore.getState().setFollowPlane(false);
  const frameReplay = () =>
    useLiveFlightStore.getState().replay !== null && frameTrack(map, replay.track);
  // Without an overview, or where keepFramed returns false, the camera goes to the aircraft
  // instead.
  if (!isOverview || !keepFramed(map, frameReplay)) approach(replay, START_ZOOM);
  const subscriptions = [
    useLiveFlightStore.subscribe(({ replay: next }, { replay: before }) => {
      // Other parts of the store change too, and leave the replay as the same object.
      if (next && next !== before) move(next, before);
    }),
    followOneAircraft(),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
    camera.stop();
    marker.remove();
  };
}
