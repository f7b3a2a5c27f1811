/*
 * Keeps the airports on the map in step with the airport list, the settings, the selection and the
 * flight plan. Store values are gathered into the memoised objects `marked` and `emphasized`,
 * which serve both the first drawing and the later updates. One effect adds the layers once the
 * style is ready; the others pass on changes of features, emphasis and the open airport's name.
 */
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { emphasizeAirports, nameOpenAirport } from './airportEmphasis';
import { addAirportLayers, updateAirportFeatures } from './airportLayers';
import { useAirportFilters } from './useAirportFilters';

/** Draws all airports. */
export function useAirportLayers(): void {
  const map = useMap();
  const airports = useAirportList();
  const mapStyleUrl = useSettingsStore((state) => state.map.mapStyleUrl);
  const { favoriteIcaos, homeIcao } = useSettingsStore((state) => state.airports);
  // The same object stays until the favorites or the home airport change; a new one at each render
  // would run the feature update each time.
  const marked = useMemo(
    () => ({ favorites: new Set(favoriteIcaos), homeIcao }),
    [favoriteIcaos, homeIcao],
  );
  const selectedIcao = useAppStore((state) => state.selectedICAO);
  const flightPlan = useFlightPlanStore((state) => state.fmsData);
  const emphasized = useMemo(
    () => ({ selectedIcao, planIcaos: planAirports(flightPlan) }),
    [selectedIcao, flightPlan],
  );

  // Reads the newest values when it is called, so a change of airports, plan or style address
  // doesn't add the layers again.
  const draw = useEffectEvent(() =>
    addAirportLayers(map, { airports, marked, emphasized, theme: baseStyleKind(mapStyleUrl) }),
  );
  // Not after the map's first picture: preparing the airports takes as long as drawing that.
  useEffect(() => whenStyleReady(map, () => draw()), [map]);
  useEffect(() => updateAirportFeatures(map, airports, marked), [map, airports, marked]);
  useEffect(() => whenStyleReady(map, () => emphasizeAirports(map, emphasized)), [map, emphasized]);
  useEffect(
    () => whenStyleReady(map, () => nameOpenAirport(map, airports, emphasized)),
    [map, airports, emphasized],
  );
  useAirportFilters();
}

/** Those that stay bright while a plan is on the map. */
function planAirports(plan: EnrichedFlightPlan | null): string[] {
  // A plan with fewer than two waypoints has no route, so it makes no airport stand out.
  if (!plan || plan.waypoints.length < 2) return [];
  // A missing alternate becomes an empty string, which the filter drops. Departure eddf and
  // arrival EDDM without an alternate give EDDF and EDDM.
  return [plan.departure.icao, plan.arrival.icao, plan.alternate?.icao ?? '']
    .map((icao) => icao.toUpperCase())
    .filter((icao) => icao !== '');
}
