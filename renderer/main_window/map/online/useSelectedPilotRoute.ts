import { whenStyleReady } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import type { Position } from '@common/geo/position';
import { useEffect } from 'react';
import { networkTrafficColor } from './networkTrafficStyle';
import type { OnlinePilot } from './onlineRecords';
import { removePilotRoute, renderPilotRoute } from './pilotRoute';

interface SelectedPilotRouteInput {
  mapRef: MapRef;
  airports: AirportSummary[];
  pilots: OnlinePilot[];
}

/** Draws where the selected online pilot comes from and goes to. */
export function useSelectedPilotRoute(input: SelectedPilotRouteInput): void {
  const { mapRef, airports, pilots } = input;
  const selection = useMapStore((state) => state.networkSelection);
  const colorMode = useSettingsStore((state) => state.graphics.networkTrafficColor);
  const pilot = pilots.find(
    ({ network, id }) => network === selection?.network && id === selection.id,
  );

  useEffect(() => {
    const map = mapRef.current;
    if (!map || !pilot) return;
    const route = {
      pilot,
      departure: findAirport(airports, pilot.flightPlan?.departure),
      arrival: findAirport(airports, pilot.flightPlan?.arrival),
    };
    const color = networkTrafficColor(pilot.network, colorMode);
    return whenStyleReady(map, () => renderPilotRoute(map, route, color));
  }, [mapRef, pilot, airports, colorMode]);

  const isShown = pilot !== undefined;
  useEffect(() => {
    const map = mapRef.current;
    if (!map || !isShown) return;
    return () => removePilotRoute(map);
  }, [mapRef, isShown]);
}

function findAirport(airports: AirportSummary[], icao: string | null = null): Position | null {
  const airport = icao && airports.find((candidate) => candidate.icao === icao);
  return airport ? { latitude: airport.lat, longitude: airport.lon } : null;
}
