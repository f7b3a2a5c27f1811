import type { AirportSummary } from '@common/airports/airport';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { WeatherCategory } from '@common/weather/weatherCategories';
import { flightMinutesForDistance } from '../../flightTime';
import { hasRunwayFor } from '../../performance/neededRunwayM';
import type { ClassGradients } from '../../performance/performanceProfile';

export const RANDOM_ROUTE_SCOPES = ['any', 'domestic', 'international'] as const;
type RandomRouteScope = (typeof RANDOM_ROUTE_SCOPES)[number];

export interface RandomRouteFilters {
  category: AircraftClass;
  /** Null where only the class is known. */
  aircraftType: string | null;
  gradients: ClassGradients;
  minNm: number;
  maxNm: number;
  scope: RandomRouteScope;
  customOnly: boolean;
  /** Only where a controller is online. */
  atcOnly: boolean;
  /** One of these has to be reported; none asks for nothing. */
  weather: readonly WeatherCategory[];
}

/** What is known of airports at the moment, by their code in the simulator. */
export interface AirportConditions {
  weather: ReadonlyMap<string, readonly WeatherCategory[]>;
  staffed: ReadonlySet<string>;
}

export interface RandomRouteCandidate {
  airport: AirportSummary;
  distanceNm: number;
  minutes: number;
}

const MOST_DESTINATIONS = 5;

/** Draws some of the airports that meet the filters, and answers the nearest first. */
export function pickRandomDestinations(
  airports: readonly AirportSummary[],
  origin: AirportSummary,
  filters: RandomRouteFilters,
  conditions: AirportConditions,
  random: () => number = Math.random,
): RandomRouteCandidate[] {
  const { category, aircraftType, gradients, minNm, maxNm } = filters;
  const candidates: Omit<RandomRouteCandidate, 'minutes'>[] = [];
  for (const airport of airports) {
    if (!hasRunwayFor(airport, category, aircraftType)) continue;
    if (!isSuitable(airport, origin, filters)) continue;
    const distanceNm = greatCircleNm(origin, airport);
    if (distanceNm < minNm || distanceNm > maxNm) continue;
    if (meetsConditions(airport, filters, conditions)) candidates.push({ airport, distanceNm });
  }
  return drawSome(candidates, MOST_DESTINATIONS, random)
    .sort((a, b) => a.distanceNm - b.distanceNm)
    .map((drawn) => ({
      ...drawn,
      minutes: flightMinutesForDistance(drawn.distanceNm, category, gradients),
    }));
}

const isSuitable = (
  airport: AirportSummary,
  origin: AirportSummary,
  { customOnly, scope }: RandomRouteFilters,
): boolean =>
  airport.icao !== origin.icao &&
  (!customOnly || airport.isCustom) &&
  isInScope(airport.country, origin.country, scope);

/** Where a country is not known, it is neither the same nor another one. */
const isInScope = (country: string, home: string, scope: RandomRouteScope): boolean =>
  scope === 'any' ||
  (country !== '' && home !== '' && (country === home) === (scope === 'domestic'));

const meetsConditions = (
  { icao }: AirportSummary,
  filters: RandomRouteFilters,
  { weather, staffed }: AirportConditions,
): boolean =>
  (!filters.atcOnly || staffed.has(icao)) &&
  (filters.weather.length === 0 ||
    filters.weather.some((wanted) => weather.get(icao)?.includes(wanted)));

/** The first steps of a fair shuffle. */
function drawSome<Item>(items: readonly Item[], count: number, random: () => number): Item[] {
  const rest = [...items];
  const drawn: Item[] = [];
  while (drawn.length < count && rest.length > 0) {
    const [item] = rest.splice(Math.floor(random() * rest.length), 1);
    if (item !== undefined) drawn.push(item);
  }
  return drawn;
}
