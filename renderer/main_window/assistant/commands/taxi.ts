/*
 * Plans a taxi route between the chosen gate and a runway end of the open airport, and exports the
 * route on the map. Planning works on the shared taxi store, so it waits until the taxiway network
 * is there and the airport is active before it computes a route and shows it.
 */
import { findRunwayEnd } from '@app/airport/start/findStartPlace';
import { exportTaxiRoute } from '@app/airport/taxi/exportTaxiRoute';
import { planTaxiRoute } from '@app/airport/taxi/planning/planTaxiRoute';
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { useAppStore } from '@app/stores/useAppStore';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { askMap } from '../mapRequests';
import { NO_AIRPORT_OPEN, openAirport } from '../openAirport';
import { taxiRouteSummary } from '../records/state';
import { waitUntil } from '../waitUntil';

const NETWORK_LIMIT_MS = 5_000;
const PANEL_LIMIT_MS = 1_500;

export const taxiCommands = {
  async plan_taxi_route({ runway, end = 'departure' }) {
    const open = openAirport();
    if (!open) return NO_AIRPORT_OPEN;
    const { icao, airport } = open;
    const app = useAppStore.getState();
    const gate = app.startPosition;
    // A gate left over from another airport does not count, since the route runs on the open
    // airport's network.
    if (gate?.type !== 'ramp' || gate.airport !== airport.id) {
      return refuse('A taxi route runs between a gate and a runway. Choose a gate first.');
    }
    // Water runways are taken out of the lookup, so a taxi route cannot lead to one.
    const runwayEnd = findRunwayEnd({ ...airport, waterRunways: [] }, runway);
    if (!runwayEnd) return refuse(`${icao} has no runway end ${runway}.`);

    app.requestAirportTab(icao, 'start');
    // Reads the store at each call. A state kept from before the wait would still show the old
    // graph.
    const taxi = () => useTaxiRouteStore.getState();
    if (!(await waitUntil(() => taxi().graph !== null, NETWORK_LIMIT_MS))) {
      return refuse(`${icao} has no taxiway network in its scenery, so no route can be planned.`);
    }
    // The panel shows the route as soon as it is there, unless the pilot's search hides the gate.
    const isPanelThere = () => taxi().activeTaxiIcao === icao.toUpperCase();
    if (!(await waitUntil(isPanelThere, PANEL_LIMIT_MS))) {
      // Does the panel's part when it has not appeared within 1.5 s, so planning still finds an
      // active airport.
      taxi().setActiveAirport(icao);
      taxi().setClickModeEnabled(false);
    }
    if (!planTaxiRoute(runwayEnd.name, 'planned', end)) {
      return refuse(`No taxi route was found between ${gate.name.trim()} and ${runwayEnd.name}.`);
    }
    await askMap({ kind: 'viewTaxiRoute' });
    return answer({ ...taxiRouteSummary() });
  },

  async export_taxi_route() {
    const result = await exportTaxiRoute();
    // No result means there was nothing to export, while a result without success means that
    // writing failed.
    if (!result) return refuse('There is no taxi route on the map. Call plan_taxi_route first.');
    if (!result.success) {
      const reason = result.error || 'unknown error';
      return refuse(`The taxi route could not be written: ${reason}`);
    }
    return answer({ exported: true, route: taxiRouteSummary() });
  },
} satisfies Partial<AssistantCommands>;
