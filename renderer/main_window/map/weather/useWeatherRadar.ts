import { useMap } from '@app/map/MapContext';
import { useMapStore } from '@app/stores/useMapStore';
import { useEffect } from 'react';
import { runWeatherRadar } from './radar/runWeatherRadar';

/** Loads the frames of the weather radar while it is switched on, and shows them. */
export function useWeatherRadar(): void {
  const map = useMap();
  const isEnabled = useMapStore((state) => state.weatherRadarEnabled);
  useEffect(() => (isEnabled ? runWeatherRadar(map) : undefined), [map, isEnabled]);
}
