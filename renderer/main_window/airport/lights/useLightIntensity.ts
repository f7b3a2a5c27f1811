/*
 * Derives one brightness from the light setting and the sun's altitude over the selected airport,
 * at the time of the solar clock.
 */
import { sunPosition } from '@app/map/sky/sunPosition';
import { useSolarClockStore } from '@app/map/sky/useSolarClockStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { airfieldLightIntensity } from './airfieldLightIntensity';

/** How bright the lights of the open airport are, by setting and sun. */
export function useLightIntensity(): number {
  const setting = useSettingsStore((state) => state.graphics.airfieldLights);
  const airport = useAppStore((state) => state.selectedAirportData);
  // Computed inside the selector, so a tick of the clock renders again only if the brightness
  // changes.
  return useSolarClockStore(({ timeMs }) => {
    if (!airport) return 0;
    const place = { lat: airport.latitude, lng: airport.longitude };
    return airfieldLightIntensity(setting, sunPosition(timeMs, place).altitude);
  });
}
