import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { beaconAndReilFlashes } from './beaconAndReilFlashes';
import { playFlashes } from './playFlashes';
import { useLightIntensity } from './useLightIntensity';

/** Nobody sees flashes that are fainter. */
const FAINTEST = 0.05;

/** Turns the beacon and flashes the lights beside thresholds while the airfield is lit. */
export function useAirfieldLightGlow(): void {
  const map = useMap();
  const airport = useAppStore((state) => state.selectedAirportData);
  const intensity = useLightIntensity();
  useEffect(() => {
    if (airport && intensity > FAINTEST) {
      return playFlashes(map, beaconAndReilFlashes(airport, intensity));
    }
  }, [map, airport, intensity]);
}
