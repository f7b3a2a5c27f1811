/*
 * Flips single overlays of the map. Flag and setter are read from the store at each call, so no
 * component has to subscribe.
 */
import { useMapStore } from '@app/stores/useMapStore';

export function toggleWeatherRadar(): void {
  const { weatherRadarEnabled, setWeatherRadarEnabled } = useMapStore.getState();
  setWeatherRadarEnabled(!weatherRadarEnabled);
}

export function toggleVatsim(): void {
  const { vatsimEnabled, setVatsimEnabled } = useMapStore.getState();
  setVatsimEnabled(!vatsimEnabled);
}

export function toggleIvao(): void {
  const { ivaoEnabled, setIvaoEnabled } = useMapStore.getState();
  setIvaoEnabled(!ivaoEnabled);
}
