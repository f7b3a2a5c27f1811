import { flyTo } from '@app/map/flyTo';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { offsetPastPanels } from '@app/map/offsetPastPanels';
import { openLandingAirport } from '@app/stores/openLandingAirport';
import { type ShownLanding, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import { AIRCRAFT_MOVE } from './createFollowCamera';
import { createTrailDrawing } from './trail/createTrailDrawing';
import { removeTrail } from './trail/trailLayers';

const LANDING_CAMERA = { zoom: 15, pitch: 0, duration: 2500 };

/**
 * Draws the flown trail, or a replayed track, and the landings on them. Goes to a new landing if the
 * settings ask for that and for landing reports.
 */
export function useFlightTrail(): void {
  const map = useMap();
  const isEnabled = useMapStore((state) => state.flightTrailEnabled);
  useEffect(() => (isEnabled ? followFlight(map) : undefined), [map, isEnabled]);
}

function followFlight(map: MapLibreMap): () => void {
  const draw = createTrailDrawing(map);
  let stopWaiting: (() => void) | undefined;
  const drawWhenReady = () => {
    stopWaiting?.();
    stopWaiting = whenStyleReady(map, () => draw(useLiveFlightStore.getState()));
  };

  drawWhenReady();
  const stop = useLiveFlightStore.subscribe(({ live, landing, replay }, before) => {
    // A replay that merely goes on changes nothing here.
    const isOtherReplay = replay?.track !== before.replay?.track;
    const isNewLanding = landing !== before.landing;
    const isFlownOn = live.track !== before.live.track || isNewLanding;
    if (isOtherReplay || (isFlownOn && !replay)) drawWhenReady();
    if (isNewLanding && landing && !replay) showLanding(map, landing);
  });
  // From nearer by, more of the way is seen.
  const zooms = map.on('zoomend', () => {
    if (!useLiveFlightStore.getState().replay) drawWhenReady();
  });
  return () => {
    stop();
    zooms.unsubscribe();
    stopWaiting?.();
    removeTrail(map);
  };
}

function showLanding(map: MapLibreMap, landing: ShownLanding): void {
  const { landingReport, landingFlyTo } = useSettingsStore.getState().flights;
  if (!landingReport || !landingFlyTo) return;
  openLandingAirport(landing);
  const { lat, lon } = landing.report;
  // The landing's card is there by then, and must not cover the touchdown.
  requestAnimationFrame(() => {
    const camera = { ...LANDING_CAMERA, offset: offsetPastPanels(map) };
    flyTo(map, { latitude: lat, longitude: lon }, camera, AIRCRAFT_MOVE);
  });
}
