import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import type { Position } from '@common/geo/position';
import { useEffect } from 'react';
import { networkTrafficColor } from './networkTrafficStyle';
import { removePilotRoute, renderPilotRoute } from './pilotRoute';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Draws where the selected online pilot comes from and goes to. */
export function useSelectedPilotRoute(): void {
  const map = useMap();
  const airports = useAirportList();
  const { pilots } = useOnlineNetwork();
  const selection = useMapStore((state) => state.networkSelection);
  const colorMode = useSettingsStore((state) => state.graphics.networkTrafficColor);
  const pilot = pilots.find(
    ({ network, id }) => network === selection?.network && id === selection.id,
  );

  useEffect(() => {
    if (!pilot) return;
    const route = {
      pilot,
      departure: findAirport(airports, pilot.flightPlan?.departure),
      arrival: findAirport(airports, pilot.flightPlan?.arrival),
    };
    const color = networkTrafficColor(pilot.network, colorMode);
    return whenStyleReady(map, () => renderPilotRoute(map, route, color));
  }, [map, pilot, airports, colorMode]);

  const isShown = pilot !== undefined;
  useEffect(() => {
    if (!isShown) return;
    return () => removePilotRoute(map);
  }, [map, isShown]);
}

function findAirport(airports: AirportSummary[], icao: string | null = null): Position | null {
  const airport = icao && airports.find((candidate) => candidate.icao === icao);
  return airport ? { latitude: airport.latitude, longitude: airport.longitude } : null;
}
