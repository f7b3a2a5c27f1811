/*
 * Draws the route of the selected pilot and redraws it whenever the pilot's record, the airports
 * or the colour mode change. One effect draws and another removes, so a new record of the same
 * pilot is drawn over the old one without taking the route away first.
 */
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { findAirport } from '@common/airports/findAirport';
import { toPosition } from '@common/geo/position';
import { useEffect } from 'react';
import { networkTrafficColor } from './networkTrafficStyle';
import { removePilotRoute, renderPilotRoute } from './pilotRoute';
import { useSelectedPilot } from './useSelectedPilot';

/** Draws where the selected online pilot comes from and goes to. */
export function useSelectedPilotRoute(): void {
  const map = useMap();
  const airports = useAirportList();
  const colorMode = useSettingsStore((state) => state.graphics.networkTrafficColor);
  const pilot = useSelectedPilot();

  useEffect(() => {
    if (!pilot) return;
    const { departure, arrival } = pilot.flightPlan ?? {};
    const route = {
      pilot,
      departure: toPosition(findAirport(airports, departure ?? '')),
      arrival: toPosition(findAirport(airports, arrival ?? '')),
    };
    const color = networkTrafficColor(pilot.network, colorMode);
    // The returned function ends the wait for the style, so an outdated route isn't drawn later.
    return whenStyleReady(map, () => renderPilotRoute(map, route, color));
  }, [map, pilot, airports, colorMode]);

  // Only a change between some pilot and none, or another map, runs the removal.
  const isShown = pilot !== undefined;
  useEffect(() => {
    if (!isShown) return;
    return () => removePilotRoute(map);
  }, [map, isShown]);
}
