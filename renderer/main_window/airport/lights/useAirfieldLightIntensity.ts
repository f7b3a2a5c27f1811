import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { applyAirfieldLightOpacity } from './applyAirfieldLightOpacity';
import { useLightIntensity } from './useLightIntensity';

/** Sets the brightness of the airfield lights by sun and setting. */
export function useAirfieldLightIntensity(): void {
  const map = useMap();
  const intensity = useLightIntensity();
  // Its lights are on the map by now, and dark.
  const airport = useAppStore((state) => state.selectedAirportData);
  useEffect(() => {
    if (airport) return whenStyleReady(map, () => applyAirfieldLightOpacity(map, intensity));
  }, [map, airport, intensity]);
}
