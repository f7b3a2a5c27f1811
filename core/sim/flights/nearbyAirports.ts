import { degToRad } from '@common/geo/greatCircle';
import type { FlightAirport } from '@common/sim/flights';
import { unitConstants } from '@common/units/unitConstants';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { AirportRunways, RunwayGeometry, RunwayThreshold } from '../recorder/matchRunway';

const RADIUS_M = 6000;
const AIRPORTS_WITH_RUNWAYS = 5;
const USUAL_WIDTH_M = 45;

export type AirportSource = Pick<XPlaneDataManager, 'getAirportsInBounds' | 'getAirportData'>;

/** Finds the airports where flights start and end. A fault of the data costs no more than these. */
export function createNearbyAirports(airports: AirportSource, logger: Pick<Logger, 'tracker'>) {
  /** The nearest first. */
  function around(latitude: number, longitude: number): FlightAirport[] {
    const cosLatitude = Math.cos(degToRad(latitude));
    const height = RADIUS_M / unitConstants.metresPerDegreeOfLatitude;
    const width = height / Math.max(0.2, cosLatitude);
    const squaredDistance = (airport: { latitude: number; longitude: number }) =>
      (airport.latitude - latitude) ** 2 + ((airport.longitude - longitude) * cosLatitude) ** 2;
    try {
      return airports
        .getAirportsInBounds(
          latitude - height,
          latitude + height,
          longitude - width,
          longitude + width,
        )
        .toSorted((a, b) => squaredDistance(a) - squaredDistance(b))
        .map(({ icao, name }) => ({ icao, name }));
    } catch (error) {
      logger.tracker.warn('Could not look for airports near the flight', error);
      return [];
    }
  }

  function runwaysOf({ icao }: FlightAirport): RunwayGeometry[] {
    try {
      return readRunways(airports.getAirportData(icao)?.data ?? '');
    } catch (error) {
      logger.tracker.warn(`Could not read the runways of ${icao}`, error);
      return [];
    }
  }

  return {
    nearestAirport: (latitude: number, longitude: number): FlightAirport | null =>
      around(latitude, longitude)[0] ?? null,
    airportsNear: (latitude: number, longitude: number): AirportRunways[] =>
      around(latitude, longitude)
        .slice(0, AIRPORTS_WITH_RUNWAYS)
        .map((airport) => ({ ...airport, runways: runwaysOf(airport) })),
  };
}

/** The land runways in an airport's `apt.dat` text, which can have tens of thousands of rows. */
function readRunways(aptDatText: string): RunwayGeometry[] {
  return [...aptDatText.matchAll(/^100[ \t].*$/gm)].flatMap(([row]) => {
    const fields = row.split(/\s+/);
    const first = readThreshold(fields.slice(8));
    const second = readThreshold(fields.slice(17));
    if (!first || !second) return [];
    const widthM = Number(fields[1]);
    return { widthM: Number.isFinite(widthM) ? widthM : USUAL_WIDTH_M, ends: [first, second] };
  });
}

function readThreshold([name = '', ...coordinates]: string[]): RunwayThreshold | null {
  const [latitude = Number.NaN, longitude = Number.NaN] = coordinates.map(Number);
  return Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { name, latitude, longitude }
    : null;
}
