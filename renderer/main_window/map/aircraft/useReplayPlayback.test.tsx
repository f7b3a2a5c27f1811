// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { FlightDetail, TrackPoint } from '@common/sim/flights';
import { act, cleanup, renderHook } from '@testing-library/react';
import { LngLat, Marker, Point } from 'maplibre-gl';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useFollowPlane } from './ownship/useFollowPlane';
import { useReplayPlayback } from './useReplayPlayback';

/**
 * Two points 100 seconds apart, so a cursor at 1000 ms lies on the way between them.
 */
const track: TrackPoint[] = [
  [0, 56, 9, 0, 0, 0, 0, 0],
  [100_000, 57, 10, 0, 0, 0, 0, 0],
];
const flight = { id: 'a', track, landings: [] } as unknown as FlightDetail;

// The test map can't hold a real marker. The stub returns the marker itself, so that chained calls
// still work.
beforeEach(() => void vi.spyOn(Marker.prototype, 'addTo').mockReturnThis());
afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
});

test('the wheel zooms around the aircraft while that is followed, and else around the pointer', () => {
  let wheelOptions: object | undefined;
  const map = Object.assign(createTestMap().map, {
    scrollZoom: {
      disable: () => undefined,
      // Options are passed when the wheel is to zoom around the centre, and none when it is to
      // zoom around the pointer. The last call decides.
      enable: (options?: object) => {
        wheelOptions = options;
      },
    },
    stop: () => undefined,
    once: () => undefined,
    cameraForBounds: () => ({}),
    fitBounds: () => undefined,
    easeTo: () => undefined,
    isZooming: () => false,
    // Above the zoom from which the replay lies heading up, and the same as the one it flies in
    // to, so following goes on without a second approach.
    getZoom: () => 15,
    getBearing: () => 0,
    getCenter: () => new LngLat(9, 56),
    project: () => new Point(0, 0),
  });
  // Both hooks share one map and so one wheel, which shows whether either camera still holds it.
  const around = () => (wheelOptions ? 'aircraft' : 'pointer');
  const { startReplay, setReplayCursor, setReplayFollow, stopReplay } =
    useLiveFlightStore.getState();
  const { setFollowPlane } = useMapStore.getState();
  useXPlaneStateStore.setState({ state: { latitude: 56, longitude: 9 } });
  renderHook(useFollowPlane, onMap(map));
  renderHook(useReplayPlayback, onMap(map));

  // The steps build on each other, each starting from the state that the one before has left. The
  // last one ends at the pointer because starting a replay switches off following the own
  // aircraft, so no camera is left to hold the wheel.
  const steps: [step: () => void, expected: string][] = [
    [() => startReplay(flight), 'pointer'],
    [() => setReplayCursor(1000), 'aircraft'],
    [() => setReplayFollow(false), 'pointer'],
    [() => setFollowPlane(true), 'aircraft'],
    // One camera takes over from the other.
    [() => setReplayFollow(true), 'aircraft'],
    [() => setFollowPlane(true), 'aircraft'],
    [stopReplay, 'aircraft'],
    [() => startReplay(flight, { playing: true }), 'aircraft'],
    [stopReplay, 'pointer'],
  ];
  const seen = steps.map(([step]) => {
    // Wrapped in act so that the effects have run before the wheel is looked at.
    act(step);
    return around();
  });
  expect(seen).toEqual(steps.map(([, expected]) => expected));
});
