/*
 * Draws the other aircraft that the simulator reports, while they are switched on, the simulator
 * is connected and no replay is shown. The hook tells the simulator to start and stop sending, and
 * drawTraffic handles what arrives. A snapshot first has its icons loaded, then goes to a glide
 * that draws the steps in between. Since loading and drawing can both finish late, a shared flag
 * and the latest snapshot decide whether a result still counts.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { flightLevelText } from '@common/nav/flightLevel';
import type { SimTrafficSnapshot, SimTrafficTarget } from '@common/sim/simTraffic';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { createGlide } from './glide';
import { looksStill } from './looksStill';
import { loadAircraftIcons } from './shapes/aircraftIcons';
import { aircraftIconCode } from './shapes/aircraftShapes';
import { interpolateTraffic } from './traffic/interpolateTraffic';
import { removeSimTraffic, showSimTraffic } from './traffic/simTrafficLayers';

/** The map draws twice for each change: as the data arrive, and as their tiles are there. */
const MIN_FRAME_MS = 1000 / 15;
/** After a pause the aircraft do not take as long as it lasted to get where they are. */
const MAX_GLIDE_MS = 1000;

/** Draws the simulator's other aircraft for as long as it runs. */
export function useSimTraffic(): void {
  const map = useMap();
  const isWanted = useMapStore((state) => state.simTrafficEnabled);
  // It was not there when the flight was flown.
  const isEnabled = useLiveFlightStore(({ replay }) => replay === null) && isWanted;
  const isConnected = useXPlaneStateStore((state) => state.connected);
  useEffect(() => {
    if (!isEnabled || !isConnected) return;
    // A failure is merely logged, and the drawing is set up or taken down regardless.
    const switchTraffic = (isOn: boolean) =>
      xplaneServiceAPI
        .setTrafficEnabled(isOn)
        .catch((error: unknown) => rendererLogger.map.warn('Simulator traffic', error));
    void switchTraffic(true);
    const stopDrawing = drawTraffic(map);
    return () => {
      stopDrawing();
      void switchTraffic(false);
    };
  }, [map, isEnabled, isConnected]);
}

function drawTraffic(map: MapLibreMap): () => void {
  const glide = createGlide<readonly SimTrafficTarget[]>({
    between: interpolateTraffic,
    looksSame: (one, other) =>
      one.length === other.length &&
      one.every((target, index) => looksSame(map, target, other[index])),
    draw: (targets) =>
      whenStyleReady(map, () => {
        // The style may become ready after the cleanup, and drawing then would bring the removed
        // layers back.
        if (!isGone) showSimTraffic(map, targets);
      }),
    minFrameMs: MIN_FRAME_MS,
  });
  const knownTypes = new Set<string>();
  let latest: SimTrafficSnapshot | null = null;
  let isGone = false;

  /** A type's icon has to be there before the map draws its first aircraft. */
  async function loadIcons(targets: SimTrafficTarget[]): Promise<void> {
    const newTypes = targets
      .map(({ icaoType }) => aircraftIconCode(icaoType))
      .filter((type) => !knownTypes.has(type));
    // Noted before the loading starts, so that a snapshot arriving meanwhile doesn't ask for the
    // same icons again.
    for (const type of newTypes) knownTypes.add(type);
    await loadAircraftIcons(map, newTypes);
  }

  async function receive(snapshot: SimTrafficSnapshot): Promise<void> {
    // Snapshots 500 ms apart give a glide of 500 ms, and ones 5000 ms apart are held to 1000. The
    // first has nothing to glide from and gets 0.
    const sinceLastMs = latest ? snapshot.at - latest.at : 0;
    // Stored even when the window is hidden, so that catchUp has the newest snapshot once it is
    // seen again.
    latest = snapshot;
    if (document.hidden) return;
    await loadIcons(snapshot.targets);
    // A newer snapshot may have come in while the icons loaded. The older one is then dropped, so
    // that aircraft don't fly back.
    if (!isGone && snapshot === latest)
      glide.moveTo(snapshot.targets, Math.min(sinceLastMs, MAX_GLIDE_MS));
  }

  // Receives the same snapshot again, so the time since the last is 0 and the aircraft are put
  // where they are without a glide. On hiding, receive returns early.
  const catchUp = () => {
    if (latest) void receive(latest);
  };
  const unsubscribe = xplaneServiceAPI.onTrafficUpdate((snapshot) => void receive(snapshot));
  document.addEventListener('visibilitychange', catchUp);
  map.on('zoomend', glide.lookAgain);
  return () => {
    // Set before anything is taken down, since icons or a style still being waited for check it
    // when they finish.
    isGone = true;
    unsubscribe();
    document.removeEventListener('visibilitychange', catchUp);
    map.off('zoomend', glide.lookAgain);
    glide.stop();
    removeSimTraffic(map);
  };
}

/**
 * Compares what can be seen and not the raw values: 17,040 and 17,010 ft are both FL170 and count
 * as the same. Targets are paired by their place in the list.
 */
function looksSame(map: MapLibreMap, one: SimTrafficTarget, other?: SimTrafficTarget): boolean {
  return (
    other !== undefined &&
    one.callsign === other.callsign &&
    one.icaoType === other.icaoType &&
    flightLevelText(one.altitudeFt) === flightLevelText(other.altitudeFt) &&
    looksStill(map, one, other)
  );
}
