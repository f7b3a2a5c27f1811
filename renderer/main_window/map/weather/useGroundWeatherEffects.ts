/*
 * Reads the switch and the selected airport from the stores, turns that airport's METAR into a
 * description of the weather, and hands it to playGroundWeather with a place on the map. The
 * effect starts anew when the map, the switch, the airport or the weather changes.
 */
import { useMap } from '@app/map/MapContext';
import { airportDatum } from '@app/queries/useSelectedAirportNavData';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect, useMemo } from 'react';
import { groundWeatherFromMetar, hasStreaks } from './ground/groundWeather';
import { playGroundWeather } from './ground/playGroundWeather';
import { useVatsimMetar } from './useVatsimMetar';

/** Shows rain, snow, fog and wind at the selected airport. */
export function useGroundWeatherEffects(): void {
  const map = useMap();
  const isEnabled = useSettingsStore((state) => state.graphics.groundWeather);
  const icao = useAppStore((state) => state.selectedICAO);
  const airport = useAppStore((state) => state.selectedAirportData);
  // With null the query is disabled, so no report is fetched for these effects while they are
  // switched off.
  const { data: metar } = useVatsimMetar(isEnabled ? icao : null);
  const weather = useMemo(() => groundWeatherFromMetar(metar?.parsed), [metar]);

  useEffect(() => {
    const place = airportDatum(airport);
    const isAnything = hasStreaks(weather) || weather.precip !== 'none' || weather.fog > 0;
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!isEnabled || !place || !isAnything || isCalm) return;
    // The returned function becomes the effect's cleanup, which React runs before the next start
    // and on unmount.
    return playGroundWeather(map, weather, place);
  }, [map, isEnabled, airport, weather]);
}
