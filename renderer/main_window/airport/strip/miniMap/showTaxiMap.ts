/*
 * Carries the state of two stores onto the map: a change in either runs the same update, which
 * redraws the routes only if they differ and then moves the view. The ground of the airport is
 * loaded beside that and drawn when it arrives, if it is still the one wanted. Stopping ends the
 * subscriptions and drops a pending airport, but leaves the layers on the map, which the caller
 * removes.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { ownshipPose } from '@app/map/aircraft/ownship/ownshipView';
import { setLayersVisible } from '@app/map/layers/setLayersVisible';
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportData } from '@common/airports/airportData';
import type { FlightStripGuidance, GuidanceRoute } from '@common/app/flightStrip';
import { initialBearingDeg } from '@common/geo/greatCircle';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { shallow } from 'zustand/shallow';
import type { AirportDrawing } from '../../layers/airportDrawing';
import { drawLinearFeatures } from '../../layers/linearFeatures';
import { drawPavements } from '../../layers/pavements';
import { drawRunways } from '../../layers/runways';
import { removeAirportDrawing, showAirportDrawing } from '../../layers/showAirportDrawing';
import { loadAirport } from '../../loadAirport';
import { analyzeGuidanceRoute } from '../../taxi/guidance/analyzeGuidanceRoute';
import { followedRoute, guidanceRoutes, laterRoute } from '../../taxi/guidance/followedRoute';
import { mountTaxiRouteLayer, setTaxiHoldBars, setTaxiRouteLines } from '../../taxi/taxiRouteLayer';
import { useTaxiGuidanceStore } from '../../taxi/useTaxiGuidanceStore';
import type { AircraftView } from './createAircraftView';
import { addTaxiMapLabelLayers, labelAirport, labelTaxiRoute } from './taxiMapLabels';

/**
 * Draws the published taxi routes and the airport of the one that is followed, and keeps the view over
 * the aircraft. For a map whose style is ready; answers how to stop.
 */
export function showTaxiMap(map: MapLibreMap, view: AircraftView): () => void {
  const ground = createAirportGround(map);
  let drawnRoutes: GuidanceRoute[] | null = null;
  let followed: GuidanceRoute | null = null;

  function update(): void {
    const guidance = useTaxiGuidanceStore.getState();
    const routes = guidanceRoutes(guidance);
    const aircraft = toOwnshipPosition(useXPlaneStateStore.getState().state);
    // With no route followed, the first published one still gives the map its labels and airport.
    const next = followedRoute(guidance) ?? routes[0] ?? null;
    // Updates also come with each change of the aircraft's state, so unchanged routes must not be
    // drawn again. The lists are compared route by route, so a new array with the same routes is
    // no change. The first run compares with null and therefore draws even an empty list.
    if (next !== followed || !shallow(routes, drawnRoutes)) {
      followed = next;
      drawnRoutes = routes;
      drawRoutes(map, guidance);
      labelTaxiRoute(map, followed);
      // Not awaited: the route is visible while the airport loads, and show catches a failed load
      // itself.
      if (followed) void ground.show(followed);
    }
    if (aircraft) view.moveTo(ownshipPose(aircraft));
    else if (followed) view.moveTo(routeStart(followed));
  }

  mountTaxiRouteLayer(map);
  addTaxiMapLabelLayers(map);
  // Subscriptions only report later changes, so what the stores already hold is drawn here, after
  // the layers for it are mounted.
  update();
  const ends = [useXPlaneStateStore.subscribe(update), useTaxiGuidanceStore.subscribe(update)];
  return () => {
    ground.close();
    for (const end of ends) end();
  };
}

function drawRoutes(map: MapLibreMap, guidance: FlightStripGuidance): void {
  const routes = guidanceRoutes(guidance);
  const later = laterRoute(guidance);
  const lineOf = (route: GuidanceRoute) => analyzeGuidanceRoute(route).drawn;
  const lines = routes.filter((route) => route !== later).map(lineOf);
  // The later route is passed apart from the others so that it can look different; its hold bars
  // below are treated like the rest.
  setTaxiRouteLines(map, lines, later ? [lineOf(later)] : []);
  setTaxiHoldBars(
    map,
    routes.flatMap((route) => analyzeGuidanceRoute(route).holdBars),
  );
}

/** As an aircraft would stand there, ready to go. */
function routeStart({ points: [start, next] }: GuidanceRoute) {
  if (!start) throw new Error('A taxi route has no points');
  // A single point gives no direction, so the view then faces north.
  return { ...start, headingDeg: next ? initialBearingDeg(start, next) : 0 };
}

/** The pavements, lines and runways of one airport at a time. */
function createAirportGround(map: MapLibreMap) {
  /** Of the airport that is drawn, or on its way. */
  let icao: string | null = null;
  let drawings: AirportDrawing[] = [];

  function clear(): void {
    for (const drawing of drawings) removeAirportDrawing(map, drawing);
    drawings = [];
    labelAirport(map, null);
  }

  function draw(airport: AirportData): void {
    drawings = [drawPavements, drawLinearFeatures, drawRunways].map((drawingOf) =>
      drawingOf(airport),
    );
    for (const drawing of drawings) showAirportDrawing(map, drawing);
    // The switches for these layers belong to the main window's map.
    const layerIds = drawings.flatMap(({ layers }) => layers.map(({ id }) => id));
    setLayersVisible(map, layerIds, true);
    labelAirport(map, airport);
  }

  async function show(route: GuidanceRoute): Promise<void> {
    const [start] = route.points;
    // An airport that is drawn or still loading is left alone, so a changed route on the same
    // field causes no second load.
    if (route.icao === icao || !start) return;
    // Set before the wait, because both the check above and the one after loading compare with it.
    icao = route.icao;
    clear();
    try {
      const airport = await loadAirport(route.icao, [start.longitude, start.latitude]);
      // If EDYY is asked for while EDXX loads, the code no longer matches when EDXX arrives, and
      // its data is dropped.
      if (airport && icao === route.icao) draw(airport);
    } catch (error) {
      rendererLogger.map.error(`Taxi map without ${route.icao}`, error);
      // Asked for again with the next route.
      if (icao === route.icao) icao = null;
    }
  }

  return {
    show,
    close(): void {
      // Makes a load that is still on its way fail its check, so it does not draw on a map that
      // has been closed.
      icao = null;
    },
  };
}
