/*
 * Holds the state of the random route search and runs it. The plan's departure, the chosen length
 * and filters, the weather scan and the online controllers come together in `roll`, which stores
 * the destinations found and previews the nearest on the map. Conditions are derived on render and
 * not stored with the result, so they stay current after a search. Results and preview belong to
 * one departure and lapse when it changes.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { useAirportList } from '@app/queries/useAirportList';
import type { AtcStaffing } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import type { MetarCategories } from '@app/weather/scan/classifyMetar';
import { useWeatherScan } from '@app/weather/scan/useWeatherScan';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useEffect, useMemo, useState } from 'react';
import { usePlannerPerformance } from '../../performance/usePlannerPerformance';
import { usePlanBuilderStore } from '../../usePlanBuilderStore';
import {
  type AirportConditions,
  pickRandomDestinations,
  type RandomRouteCandidate,
  type RandomRouteFilters,
} from './pickRandomDestinations';
import { RANDOM_ROUTE_RANGES, type RangeMode, rangeInNm } from './randomRouteRanges';

/** What the pilot can ask of a destination beside how far it is. */
export type RandomRouteChoices = Pick<
  RandomRouteFilters,
  'scope' | 'customOnly' | 'atcOnly' | 'weather'
>;

interface Found {
  /**
   * The departure searched from, compared on each render to hide results that belong to another
   * one.
   */
  from: string;
  routes: RandomRouteCandidate[];
}

const NO_CHOICES: RandomRouteChoices = {
  scope: 'any',
  customOnly: false,
  atcOnly: false,
  weather: [],
};

/** Finds flights from the departure to one of the airports. */
export function useRandomRoutes(airports: readonly AirportSummary[], aircraftClass: AircraftClass) {
  const allAirports = useAirportList();
  const { aircraft, profilePerf } = usePlannerPerformance();
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao);
  // Looked up in the full list, not in `airports`, so a departure that can't itself be proposed
  // still works as origin.
  const origin = findAirport(allAirports, departureIcao ?? '');
  const setRoutePreview = useMapStore((state) => state.setRoutePreview);
  // The effect depends on the code and not on the airport object, so a reloaded list with new
  // objects doesn't clear the preview.
  const originIcao = origin?.icao;
  useEffect(() => {
    // The way from one departure is none from the next.
    if (originIcao) return () => setRoutePreview(null);
  }, [originIcao, setRoutePreview]);
  const { network } = useOnlineNetwork();

  // Mode and range must change together, as the same numbers mean minutes in one mode and nautical
  // miles in the other; `chooseMode` sees to that.
  const [mode, setMode] = useState<RangeMode>('time');
  const [range, setRange] = useState<readonly number[]>(RANDOM_ROUTE_RANGES.time.initial);
  const [chosen, setChoices] = useState(NO_CHOICES);
  const [found, setFound] = useState<Found | null>(null);
  // The wish for controllers counts only while a network is chosen. The result goes to both the
  // search and the controls, so they can't disagree.
  const choices = { ...chosen, atcOnly: chosen.atcOnly && network !== null };
  const asksForWeather = choices.weather.length > 0;
  const { data: reports, isError } = useWeatherScan(asksForWeather);
  const staffing = useMapStore((state) => state.atcStaffing);
  // The object is new on each render, but the map and the set in it are rebuilt only when their
  // sources change.
  const conditions: AirportConditions = {
    weather: useMemo(
      () => weatherByAirport(asksForWeather ? reports : [], allAirports),
      [asksForWeather, reports, allAirports],
    ),
    staffed: useMemo(() => controlledAirports(staffing, allAirports), [staffing, allAirports]),
  };

  // Uses the values of the current render and replaces the previous result. An empty result is
  // stored too, which tells a search without a match from none at all.
  function roll(): void {
    if (!origin) return;
    const filters = {
      ...choices,
      ...rangeInNm(mode, range, aircraftClass, profilePerf),
      gradients: profilePerf,
      category: aircraftClass,
      aircraftType: aircraft?.icao ?? null,
    };
    const routes = pickRandomDestinations(airports, origin, filters, conditions);
    setFound({ from: origin.icao, routes });
    // The destinations come sorted by distance, so the first is the nearest. With none found, the
    // preview of an earlier roll is cleared.
    const [nearest] = routes;
    setRoutePreview(nearest ? { from: origin.icao, to: nearest.airport.icao } : null);
    trackEvent('random_route_found', { results: routes.length });
  }

  return {
    origin,
    mode,
    range,
    choices,
    setRange,
    setChoices,
    // Starts again from the initial range of the new mode: going from time to distance turns any
    // range into 150 to 500 nautical miles.
    chooseMode: (next: RangeMode) => {
      setMode(next);
      setRange(RANDOM_ROUTE_RANGES[next].initial);
    },
    weather: asksForWeather ? knowledgeOf(reports, isError) : 'known',
    /** Those of now, which change after a search. */
    conditions,
    roll,
    /** Null before the first search from this departure. */
    routes: found && found.from === originIcao ? found.routes : null,
  } as const;
}

/** While the service is silent, its last reports grow old and go. */
function knowledgeOf(reports: readonly MetarCategories[] | undefined, isSilent: boolean) {
  // Must come before the check below, where an empty array would pass as known. Reports still held
  // during an error count as known; no data and no error means loading.
  if (isSilent && !reports?.length) return 'missing';
  return reports ? 'known' : 'loading';
}

/**
 * Keyed by the code of the airport found, not that of the report, because the search and the rows
 * look it up by the airport's code. Reports without a matching airport are dropped, and of two for
 * the same airport the later one wins.
 */
const weatherByAirport = (
  reports: readonly MetarCategories[] = [],
  airports: readonly AirportSummary[],
) =>
  new Map(
    reports.flatMap(({ icao, categories }) => {
      const airport = findAirport(airports, icao);
      return airport ? [[airport.icao, categories] as const] : [];
    }),
  );

/** An ATIS alone answers nobody. */
const controlledAirports = (staffing: AtcStaffing, airports: readonly AirportSummary[]) =>
  new Set(
    Object.values(staffing)
      .filter(({ roles }) => roles.length > 0)
      .map(({ icao }) => findAirport(airports, icao)?.icao ?? icao),
  );
