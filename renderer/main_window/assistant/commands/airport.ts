/*
 * Answers an assistant's questions about airports and opens them in the main window. Searches and
 * ID checks use the cached airport list, while details and start positions come from whichever
 * airport is open; without one, those commands return NO_AIRPORT_OPEN. Weather goes through one
 * helper, which also serves airports that are not open.
 */
import { runwaysWithWater } from '@app/airport/start/runwaysWithWater';
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { currentMetar } from '@app/weather/metar/currentMetar';
import type { AirportRunway } from '@common/airports/airportData';
import { findAirport } from '@common/airports/findAirport';
import { searchAirports } from '@common/airports/searchAirports';
import { surfaceName } from '@common/airports/surfaces';
import { distanceFeet } from '@common/geo/greatCircle';
import { metresToFeet } from '@common/geo/lengths';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { NO_AIRPORT_OPEN, openAirport } from '../openAirport';
import { listGatesForAssistant } from '../records/gates';
import { openAirportSummary } from '../records/state';
import { waitUntil } from '../waitUntil';

const LOADING_LIMIT_MS = 20_000;

export const airportCommands = {
  search_airports: ({ query }) =>
    answer({
      airports: searchAirports(cachedAirportList(), query).map((airport) => ({
        icao: airport.icao,
        name: airport.name,
        country: airport.country,
        type: airport.type,
        runways: airport.runwayCount,
      })),
    }),

  async open_airport({ icao: wanted, tab }) {
    const known = findAirport(cachedAirportList(), wanted);
    if (!known) return refuse(`X-Plane has no airport with the ID ${wanted}.`);
    // From here on the list's own form of the ID is used, not the assistant's, because the wait
    // below compares it strictly with that of the open airport.
    const { icao } = known;
    const { requestSelectAirport, requestAirportTab } = useAppStore.getState();
    requestSelectAirport(icao);
    // The request returns before the airport is loaded. Answering at once would summarise the
    // airport that was open before, so this waits up to 20 seconds for the right one.
    if (!(await waitUntil(() => openAirport()?.icao === icao, LOADING_LIMIT_MS))) {
      return refuse(`${icao} did not finish loading.`);
    }
    if (tab) requestAirportTab(icao, tab);
    return answer({ ...openAirportSummary() });
  },

  async get_airport_info() {
    const open = openAirport();
    if (!open) return NO_AIRPORT_OPEN;
    const { icao, airport } = open;
    // Read before the weather is awaited, so that it belongs to the same airport as `open` even if
    // the pilot selects another one meanwhile.
    const isCustom = useAppStore.getState().selectedAirportIsCustom;
    const reports = await fetchMetarAndTaf(icao);
    return answer({
      icao,
      name: airport.name,
      latitude: airport.latitude,
      longitude: airport.longitude,
      elevation_ft: Math.round(airport.elevation),
      custom_scenery: isCustom,
      runways: airport.runways.map(describeRunway),
      water_runways: airport.waterRunways.length,
      helipads: airport.helipads.length,
      gates: airport.startupLocations.length,
      frequencies: airport.frequencies.map(({ type, name, frequency }) => ({
        type,
        name,
        mhz: frequency.toFixed(3),
      })),
      published_data: airport.metadata,
      ...reports,
    });
  },

  get_weather_report: async ({ icao }) => answer({ icao, ...(await fetchMetarAndTaf(icao)) }),

  list_start_positions(filters) {
    const open = openAirport();
    if (!open) return NO_AIRPORT_OPEN;
    const { icao, airport } = open;
    // Each runway gives one entry for each of its ends, water runways included. Helipads are
    // numbered from 1, so the first in the list is helipad 1.
    return answer({
      airport: icao,
      runway_ends: runwaysWithWater(airport).flatMap(({ ends }) => ends.map(({ name }) => name)),
      helipads: airport.helipads.map(({ name }, index) => ({
        helipad: index + 1,
        name: name.trim(),
      })),
      ...listGatesForAssistant(airport.startupLocations, filters),
    });
  },
} satisfies Partial<AssistantCommands>;

/**
 * The length is not a stored value but the great-circle distance between the two ends. The width
 * is converted from metres: 45 becomes 148 ft.
 */
const describeRunway = (runway: AirportRunway) => ({
  ends: runway.ends.map(({ name }) => name),
  length_ft: Math.round(distanceFeet(...runway.ends)),
  width_ft: Math.round(metresToFeet(runway.width)),
  surface: runway.surface_type,
  surface_name: surfaceName(runway.surface_type) ?? null,
  centerline_lights: runway.centerline_lights,
  edge_lights: runway.edge_lights,
});

/** Each null where none is published, or no current one. */
async function fetchMetarAndTaf(icao: string) {
  // Weather services know the official codes, not the simulator's own.
  const station = findAirport(cachedAirportList(), icao)?.icaoCode ?? icao;
  const [metar, taf] = await Promise.all([
    airportAPI.fetchMetar(station),
    airportAPI.fetchTaf(station),
  ]);
  // An error does not hide the report that did arrive, as it is added beside both. If both
  // requests fail, the METAR's error is the one told. A METAR that is merely too old becomes null
  // without an error, and so does a blank TAF.
  const error = metar.error ?? taf.error;
  return {
    metar: currentMetar(metar.data, station)?.raw ?? null,
    taf: taf.data?.trim() || null,
    ...(error && { weather_error: `The weather service did not answer: ${error}` }),
  };
}
