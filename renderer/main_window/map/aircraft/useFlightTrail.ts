import { afterMove } from '@app/map/afterMove';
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
 * Draws the trail of the own aircraft, if the pilot wants one, or else a track that the pilot has asked
 * for, and the landings on them. Goes to a new landing if the settings ask for that and for landing
 * reports.
 */
export function useFlightTrail(): void {
  const map = useMap();
  const isTrailWanted = useMapStore((state) => state.flightTrailEnabled);
  const isReplaying = useLiveFlightStore(({ replay }) => replay !== null);
  const isDrawn = isTrailWanted || isReplaying;
  useEffect(() => (isDrawn ? drawFlight(map) : undefined), [map, isDrawn]);
  useEffect(() => goToLandings(map), [map]);
}

function drawFlight(map: MapLibreMap): () => void {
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
    const isFlownOn = live.track !== before.live.track || landing !== before.landing;
    if (isOtherReplay || (isFlownOn && !replay)) drawWhenReady();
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

const goToLandings = (map: MapLibreMap) =>
  useLiveFlightStore.subscribe(({ landing, replay }, before) => {
    if (landing && landing !== before.landing && !replay) showLanding(map, landing);
  });

function showLanding(map: MapLibreMap, landing: ShownLanding): void {
  const { landingReport, landingFlyTo } = useSettingsStore.getState().flights;
  if (!landingReport || !landingFlyTo) return;
  openLandingAirport(landing);
  const { lat, lon } = landing.report;
  const goThere = () => {
    const camera = { ...LANDING_CAMERA, offset: offsetPastPanels(map) };
    flyTo(map, { latitude: lat, longitude: lon }, camera, AIRCRAFT_MOVE);
  };
  // The landing's card is there by then, and must not cover the touchdown. A map that moves may just be
  // making room for the airport's panel.
  requestAnimationFrame(() => {
    if (map.isMoving()) afterMove(map, goThere);
    else goThere();
  });
}
