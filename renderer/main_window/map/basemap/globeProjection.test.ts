/*
 * Checks in which order the map changes between globe, flat map and mountains. A test map keeps
 * zoom, projection and terrain in variables and notes each change in `steps`, so the tests compare
 * whole sequences and not just the final state.
 */
import { createTestMap } from '@app/map/testMap';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { afterEach, expect, test, vi } from 'vitest';
import { setupGlobeProjection } from './globeProjection';

vi.mock('./demSource', () => ({
  getDemSource: () => ({ sharedDemProtocolUrl: 'dem://{z}/{x}/{y}' }),
}));

afterEach(() => {
  useXPlaneStateStore.setState(useXPlaneStateStore.getInitialState());
  vi.useRealTimers();
});

function setup() {
  vi.useFakeTimers();
  const { map, fire } = createTestMap();
  let zoom = 2;
  let projection = 'mercator';
  let terrain: object | null = null;
  const steps: string[] = [];
  Object.assign(map, {
    getZoom: () => zoom,
    isMoving: () => false,
    getProjection: () => ({ type: projection }),
    setProjection({ type }: { type: string }) {
      projection = type;
      steps.push(type);
    },
    getTerrain: () => terrain,
    setTerrain(next: object | null) {
      terrain = next;
      steps.push(next ? 'mountains' : 'flat');
      // The height under the cursor comes and goes with the mountains.
      useMapStore.getState().setCursorElevation({ supported: next !== null, valueM: null });
    },
  });
  const stop = setupGlobeProjection(map);
  return {
    stop,
    zoomTo(next: number): string[] {
      // Drops the steps of the setup and of earlier moves, so that the answer holds this move's
      // alone.
      steps.length = 0;
      zoom = next;
      fire('moveend', {});
      // The zoom is followed in a timeout after the move, which under fake timers must be run by
      // hand.
      vi.runAllTimers();
      return [...steps];
    },
    stepsOf(action: () => void): string[] {
      steps.length = 0;
      action();
      return [...steps];
    },
  };
}

test('mountains rise from the flat map, and are gone before the globe returns', () => {
  const { zoomTo, stop } = setup();
  // Zoom 7 still belongs to the globe, so nothing changes; 7.01 is already past the limit.
  expect(zoomTo(7)).toEqual([]);
  expect(zoomTo(7.01)).toEqual(['mercator', 'mountains']);
  expect(zoomTo(5)).toEqual(['flat', 'globe']);
  stop();
});

test('mountains make room for the simulator at once, and come back after it', () => {
  const { zoomTo, stepsOf, stop } = setup();
  const connect = (connected: boolean) => useXPlaneStateStore.getState().setConnected(connected);
  // The map is still a globe at zoom 2, so there are no mountains to take away.
  expect(stepsOf(() => connect(true))).toEqual([]);
  expect(zoomTo(9)).toEqual(['mercator']);
  expect(stepsOf(() => connect(false))).toEqual(['mountains']);
  expect(stepsOf(() => connect(true))).toEqual(['flat']);
  // The simulator is still connected here: without the saving, mountains may stand during the
  // connection too.
  expect(stepsOf(() => useMapStore.getState().setSaveGpuWhileFlying(false))).toEqual(['mountains']);
  // Put back by hand, because the cleanup after each test resets only the simulator's store.
  useMapStore.getState().setSaveGpuWhileFlying(true);
  stop();
});
