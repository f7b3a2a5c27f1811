/*
 * Checks the replay's parts: the position between track points, the passing of time, the choice of
 * one aircraft to follow and the framing of a track. The tests of time and following work through
 * the real stores, which aren't reset in between, so each begins a replay of its own.
 */
import { AIRCRAFT_MOVE } from '@app/map/aircraft/createFollowCamera';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { FlightDetail, TrackPoint } from '@common/sim/flights';
import type { FitBoundsOptions, LngLatBounds, Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, expect, test, vi } from 'vitest';
import { followOneAircraft } from './followOneAircraft';
import { frameTrack } from './frameTrack';
import { playReplay } from './playReplay';
import { replayPositionAt } from './replayPosition';

/**
 * Each point holds time, latitude, longitude, altitude, groundspeed and heading first. The first
 * two lie on either side of the date line and of north.
 */
const track: TrackPoint[] = [
  [10_000, 50, 179.9, 1000, 100, 350, 0, 0],
  [20_000, 51, -179.9, 2000, 200, 10, 0, 0],
  [30_000, 52, -179, 3000, 300, 90, 0, 0],
];
const flight = { id: 'a', track, landings: [] } as unknown as FlightDetail;

test('the aircraft goes the shorter way from point to point, and waits at the ends', () => {
  const at = (timeMs: number) => replayPositionAt(track, timeMs);
  expect(at(0)).toMatchObject({ latitude: 50, longitude: 179.9, headingDeg: 350 });
  expect(at(20_000)).toMatchObject({ latitude: 51, longitude: -179.9, altitudeFt: 2000 });
  expect(at(99_000)).toMatchObject({ latitude: 52, headingDeg: 90 });
  const halfway = at(15_000);
  expect(halfway).toMatchObject({ latitude: 50.5, altitudeFt: 1500, groundspeedKt: 150 });
  // Either sign of 180 is the same meridian.
  expect(Math.abs(halfway?.longitude ?? 0)).toBeCloseTo(180);
  expect(halfway?.headingDeg).toBeCloseTo(0);
  expect(replayPositionAt([], 0)).toBeNull();
});

afterEach(() => void vi.useRealTimers());

test('time passes as fast as the replay says, and ends with the track', () => {
  vi.useFakeTimers();
  const replay = () => useLiveFlightStore.getState().replay;
  const { startReplay, setReplaySpeed } = useLiveFlightStore.getState();
  startReplay(flight, { playing: true });
  // The numbers below need `performance.now` to run on the fake clock too, because the elapsed
  // time is measured with it.
  const stop = playReplay();
  vi.advanceTimersByTime(100);
  // The cursor starts at the first point, 10,000, and 100 ms at the initial speed of 4 add 400.
  expect(replay()?.cursorMs).toBe(10_400);
  setReplaySpeed(60);
  vi.advanceTimersByTime(100);
  expect(replay()?.cursorMs).toBe(16_400);
  vi.advanceTimersByTime(400);
  // Four more ticks at speed 60 would lead to 40,400; the cursor is held at the track's end
  // instead.
  expect(replay()).toMatchObject({ cursorMs: 30_000, playing: false });
  stop();
});

test('the map follows the own aircraft or the replayed one, whichever was chosen last', () => {
  const { startReplay, setReplayFollow } = useLiveFlightStore.getState();
  const followed = () => [
    useMapStore.getState().followPlane,
    useLiveFlightStore.getState().replay?.follow,
  ];
  startReplay(flight);
  const stop = followOneAircraft();
  // Each subscription acts only when its switch goes from off to on, so switching the other one
  // off doesn't echo back.
  useMapStore.getState().setFollowPlane(true);
  expect(followed()).toEqual([true, false]);
  setReplayFollow(true);
  expect(followed()).toEqual([false, true]);
  stop();
});

test('a track is framed whole, over the date line too, unless it has no extent', () => {
  const fitBounds = vi.fn(
    (_bounds: LngLatBounds, _options: FitBoundsOptions, _eventData: object) => undefined,
  );
  const map = {
    fitBounds,
    // Any object will do: `frameTrack` only asks whether a camera was found.
    cameraForBounds: () => ({}),
    // Of 600 px in height the padding takes 400, too little room left for a margin of 120 px on
    // both sides.
    getContainer: () => ({ clientWidth: 1000, clientHeight: 600 }),
    getPadding: () => ({ top: 100, bottom: 300 }),
  } as unknown as MapLibreMap;
  expect(frameTrack(map, track)).toBe(true);
  expect(fitBounds.mock.calls[0]?.[0].getWest()).toBeCloseTo(179.9);
  // -179 is carried on past 180 as 181, so west stays below east and the box doesn't span almost
  // the whole globe.
  expect(fitBounds.mock.calls[0]?.[0].getEast()).toBeCloseTo(181);
  // Panels leave 200 px.
  expect(fitBounds.mock.calls[0]?.[1].padding).toBe(50);
  // Any other move would end the following.
  expect(fitBounds.mock.calls[0]?.[2]).toBe(AIRCRAFT_MOVE);
  // A single point has no extent, and no points leave the bounds empty.
  expect(frameTrack(map, track.slice(0, 1))).toBe(false);
  expect(frameTrack(map, [])).toBe(false);
});
