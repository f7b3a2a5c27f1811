/*
 * Keeps city lights and street brightness in step with the night while the setting is on. Each
 * style that loads gets the layers anew; after that, clock changes update the places and the
 * streets, and the end of a map move updates the streets alone. The last brightness shown is
 * shared by these paths to skip needless repaints.
 */
import { forEachStyle, isStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect } from 'react';
import {
  addCityLights,
  dimStreetLights,
  removeCityLights,
  showCityPlaces,
} from './cityLightLayers';
import { nightFactor } from './nightFactor';
import { sunPosition } from './sunPosition';
import { useSolarClockStore } from './useSolarClockStore';

/** The streets change their brightness in so many steps from day to night. */
const NIGHT_STEPS = 20;

/** Draws the lights of cities where it is night, while enabled. */
export function useCityLights(): void {
  const map = useMap();
  const isEnabled = useSettingsStore((state) => state.graphics.cityLights);
  useEffect(() => (isEnabled ? followNight(map) : undefined), [map, isEnabled]);
}

function followNight(map: MapLibreMap): () => void {
  // NaN equals nothing, so no first value is mistaken for one already shown.
  let shownNight = Number.NaN;
  const dim = () => {
    const night = nightAtCenter(map);
    // An unready style leaves shownNight untouched, so a later event tries again.
    if (night === shownNight || !isStyleReady(map)) return;
    shownNight = night;
    dimStreetLights(map, night);
  };
  const stopStyles = forEachStyle(map, () => {
    shownNight = nightAtCenter(map);
    addCityLights(map, useSolarClockStore.getState().subsolar, shownNight);
  });
  const moves = map.on('moveend', dim);
  const stopClock = useSolarClockStore.subscribe(({ timeMs, subsolar }, before) => {
    // The store also changes when a preview ends, which leaves the time as it was.
    if (timeMs === before.timeMs || !isStyleReady(map)) return;
    showCityPlaces(map, subsolar);
    dim();
  });
  return () => {
    stopStyles();
    moves.unsubscribe();
    stopClock();
    removeCityLights(map);
  };
}

function nightAtCenter(map: MapLibreMap): number {
  const { altitude } = sunPosition(useSolarClockStore.getState().timeMs, map.getCenter());
  // Rounding to twentieths makes equal steps comparable: 0.52 becomes 10 / 20 = 0.5.
  return Math.round(NIGHT_STEPS * nightFactor(altitude)) / NIGHT_STEPS;
}
