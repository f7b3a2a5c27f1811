/*
 * Turns the planned taxi route into a JSON document and hands it to the bridge to be written. The
 * export turns down a route of fewer than two points, then gathers airport, start, aircraft and
 * version from the stores and the app, and passes them to the builder as plain facts. The builder
 * reads no store, so its result depends on its arguments and the current time alone.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import type { WriteTaxiRouteResult } from '@common/bridge/groups/xplaneAPI';
import { summarizeTaxiRoute } from './summarizeTaxiRoute';
import { isFreehand, type TaxiRouteFields, useTaxiRouteStore } from './useTaxiRouteStore';

/** What programs inside the simulator read of the planned taxi route. */
interface TaxiRouteFile {
  apt: string;
  mode: 'departure';
  /**
   * The start position's name, or else the first node id as text; empty for a freehand route
   * without a name.
   */
  start: string;
  dest: string;
  /**
   * Empty for a freehand route, whose points are in route_free instead.
   */
  route: readonly number[];
  taxiway_names: string[];
  /**
   * Whole degrees; 0 also where no start position is chosen.
   */
  gate_heading: number;
  aircraft_icao: string;
  timestamp: string;
  'apt.dat': string;
  'corvane-version': string;
  /** The points of a route that was drawn freehand. */
  route_free?: [latitude: number, longitude: number][];
}

/** A route that goes nowhere can't be saved. */
export const canExportTaxiRoute = (route: TaxiRouteFields): boolean =>
  (isFreehand(route) ? route.waypoints : route.networkNodeIds).length >= 2;

/** Leaves the planned taxi route for the simulator; answers null where there is none. */
export async function exportTaxiRoute(): Promise<WriteTaxiRouteResult | null> {
  // Read once, before the version is awaited, so a change made meanwhile doesn't get into the
  // file.
  const route = useTaxiRouteStore.getState();
  if (!canExportTaxiRoute(route)) return null;
  const { selectedICAO, selectedAirportData, startPosition } = useAppStore.getState();
  const aircraft = useLaunchStore.getState().selectedAircraft;
  const file = buildTaxiRouteFile(route, {
    icao: selectedICAO ?? '',
    startName: startPosition?.name ?? null,
    gateHeading: startPosition?.heading ?? 0,
    aircraftIcao: aircraft?.icao ?? '',
    sourceFile: selectedAirportData?.sourceFile ?? '',
    version: await appAPI.getVersion(),
  });
  return xplaneAPI.writeTaxiRoute(JSON.stringify(file, null, 2));
}

interface TaxiRouteFacts {
  icao: string;
  startName: string | null;
  gateHeading: number;
  aircraftIcao: string;
  sourceFile: string;
  version: string;
}

export function buildTaxiRouteFile(route: TaxiRouteFields, facts: TaxiRouteFacts): TaxiRouteFile {
  const { waypoints, selectedRunway, graph } = route;
  const nodeIds = isFreehand(route) ? [] : route.networkNodeIds;
  // Empty names go first, so that A, none, A becomes a single A below. Only repeats in a row are
  // dropped there: A, A, B, A gives A, B, A.
  const names = graph ? summarizeTaxiRoute(graph, nodeIds).taxiwayNames.filter(Boolean) : [];
  return {
    apt: facts.icao,
    mode: 'departure',
    start: facts.startName ?? String(nodeIds[0] ?? ''),
    dest: selectedRunway ?? '',
    route: nodeIds,
    taxiway_names: names.filter((name, index) => name !== names[index - 1]),
    gate_heading: Math.round(facts.gateHeading),
    aircraft_icao: facts.aircraftIcao,
    timestamp: new Date().toISOString(),
    'apt.dat': facts.sourceFile,
    'corvane-version': facts.version,
    ...(isFreehand(route) && {
      route_free: waypoints.map(({ latitude, longitude }) => [latitude, longitude]),
    }),
  };
}
