/*
 * Gathers the state of the program into one record by reading the stores at the moment of the
 * call. assistantStateSnapshot joins the summaries made here with those of the start position, the
 * planner, the next flight and the map. It waits for nothing, so a caller that has just changed
 * something must let it settle first.
 */
import { runwaysWithWater } from '@app/airport/start/runwaysWithWater';
import { summarizeTaxiRoute } from '@app/airport/taxi/summarizeTaxiRoute';
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { mapLayersSummary } from './mapLayers';
import { launchSummary } from './nextFlight';
import { plannerSummary } from './planner';
import { startPositionSummary } from './startPosition';

/** What the program shows now. */
export const assistantStateSnapshot = () => ({
  airport: openAirportSummary(),
  start_position: startPositionSummary(),
  plan: plannerSummary(),
  next_flight: launchSummary(),
  taxi_route: taxiRouteSummary(),
  simbrief: simbriefSummary(),
  map: mapLayersSummary(),
  launch_dialog_open: useAppStore.getState().showLaunchDialog,
  xplane_connected: useXPlaneStateStore.getState().connected,
});

export function openAirportSummary() {
  const { selectedICAO: icao, selectedAirportData: airport } = useAppStore.getState();
  // Code and data are both needed: with the code alone there would be no runways or gates to tell
  // of.
  if (!icao || !airport) return null;
  return {
    icao,
    name: airport.name,
    runways: runwaysWithWater(airport).flatMap(({ ends }) => ends.map(({ name }) => name)),
    gates: airport.startupLocations.length,
    helipads: airport.helipads.length,
  };
}

/** Null while no route on the taxi network is planned. */
export function taxiRouteSummary() {
  const route = useTaxiRouteStore.getState();
  const { graph, networkNodeIds } = route;
  // A single node is no route yet, as there is no way between two points to measure.
  if (route.mode !== 'network' || !graph || networkNodeIds.length < 2) return null;
  // Below, empty taxiway names are dropped and repeated ones kept once, at their first place: A,
  // '', B, A becomes A, B.
  const { taxiwayNames, totalDistance } = summarizeTaxiRoute(graph, networkNodeIds);
  return {
    airport: route.activeTaxiIcao,
    end: route.direction,
    runway: route.selectedRunway,
    taxiways: [...new Set(taxiwayNames.filter(Boolean))],
    distance_m: Math.round(totalDistance),
  };
}

function simbriefSummary() {
  // The pilot id stays out of the record; account_set only says whether one is filled in.
  const { pilotId, fmsExportTargets } = useSettingsStore.getState().simbrief;
  const { simbriefData: plan } = useFlightPlanStore.getState();
  return {
    account_set: pilotId !== '',
    imported: plan && `${plan.origin.icao_code}-${plan.destination.icao_code}`,
    fms_targets: fmsExportTargets.map(({ label }) => label),
  };
}
