/*
 * Answers from the airport data which airport a position belongs to, which runways are near it and
 * how far the closest stand is. Each answer starts with a box reaching about 6 km to every side at
 * usual latitudes, its airports sorted by their reference points. The rows of their `apt.dat` text
 * then give the places to measure to, or the runways. Nothing is kept here between calls, and a
 * lookup or read that throws is logged and counts as an empty list.
 */
import { AptRowCode } from '@common/airports/aptCodes';
import { degToRad, greatCirclePoints, haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { FlightAirport } from '@common/sim/flights';
import { unitConstants } from '@common/units/unitConstants';
import type { Logger } from '@core/logging/logger';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import type { AirportRunways, RunwayGeometry, RunwayGeometryEnd } from '../recorder/matchRunway';

const RADIUS_M = 6000;
const AIRPORTS_WITH_RUNWAYS = 5;
const USUAL_WIDTH_M = 45;

/** Rows of `apt.dat` by their codes, with the columns of their latitudes. Longitudes follow these. */
type PlaceRows = Record<string, number[]>;

/**
 * Columns count from the row's code as 0: in `1300 50.015 10.01` the latitude is column 1.
 */
const STANDS: PlaceRows = {
  [AptRowCode.START_LOCATION_LEGACY]: [1],
  [AptRowCode.START_LOCATION_NEW]: [1],
  [AptRowCode.HELIPAD]: [2],
};
/**
 * Two columns mark a row with two ends, which `readPlaces` turns into points along the line
 * between them.
 */
const GROUND: PlaceRows = {
  ...STANDS,
  [AptRowCode.LAND_RUNWAY]: [9, 18],
  [AptRowCode.WATER_RUNWAY]: [4, 7],
};

export type AirportSource = Pick<XPlaneDataManager, 'getAirportsInBounds' | 'getAirportData'>;

/** Finds the airports where flights start and end. A fault of the data costs no more than these. */
export function createNearbyAirports(airports: AirportSource, logger: Pick<Logger, 'tracker'>) {
  /** The nearest first. */
  function around(latitude: number, longitude: number): FlightAirport[] {
    const cosLatitude = Math.cos(degToRad(latitude));
    const height = RADIUS_M / unitConstants.metresPerDegreeOfLatitude;
    // Degrees of longitude shrink towards the poles, so the box widens: about 0.054 degrees high
    // and 0.084 wide to each side at latitude 50. The floor of 0.2 keeps the width finite, at most
    // five times the height.
    const width = height / Math.max(0.2, cosLatitude);
    // Serves for sorting only, so it needs no root and no metres. Without the cosine, distances to
    // the east and west would weigh too much.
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

  // `read` runs inside the `try` too, so rows that make it throw cost this one airport and not the
  // whole search.
  function readData<Thing>(icao: string, read: (aptDatText: string) => Thing[]): Thing[] {
    try {
      return read(airports.getAirportData(icao)?.data ?? '');
    } catch (error) {
      logger.tracker.warn(`Could not read the data of ${icao}`, error);
      return [];
    }
  }

  // Infinity when the airport has no such row, since `Math.min` of nothing is Infinity.
  function metresTo(rows: PlaceRows, from: Position, { icao }: FlightAirport): number {
    const places = readData(icao, (aptDatText) => readPlaces(aptDatText, rows));
    return Math.min(
      ...places.map((to) =>
        haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude),
      ),
    );
  }

  return {
    /** By its ground: a heliport can lie nearer to a stand than the middle of its airport. */
    nearestAirport(latitude: number, longitude: number): FlightAirport | null {
      let nearest: FlightAirport | null = null;
      let nearestM = Number.POSITIVE_INFINITY;
      for (const airport of around(latitude, longitude)) {
        const metres = metresTo(GROUND, { latitude, longitude }, airport);
        // The first airport is taken even at Infinity, so one without any place in its rows is
        // still the answer when no other has one. On a tie the earlier stays, whose reference
        // point is nearer.
        if (nearest && metres >= nearestM) continue;
        nearest = airport;
        nearestM = metres;
      }
      return nearest;
    },
    airportsNear: (latitude: number, longitude: number): AirportRunways[] =>
      around(latitude, longitude)
        .slice(0, AIRPORTS_WITH_RUNWAYS)
        .map((airport) => ({ ...airport, runways: readData(airport.icao, readRunways) })),
    // Infinity when no airport is around or none has a stand; callers must expect it.
    metresToStand: (from: Position): number =>
      Math.min(
        ...around(from.latitude, from.longitude).map((airport) => metresTo(STANDS, from, airport)),
      ),
  };
}

function readPlaces(aptDatText: string, rows: PlaceRows): Position[] {
  // The blank that must follow the code keeps 100 from matching a row that starts with 1000.
  const codes = Object.keys(rows).join('|');
  return [...aptDatText.matchAll(new RegExp(`^(${codes})[ \\t].*$`, 'gm'))]
    .flatMap(([row, code = '']) => {
      // Names such as `04L` become NaN but keep their place, so the columns still fit.
      const fields = row.split(/\s+/).map(Number);
      const places = (rows[code] ?? []).map((column) => ({
        latitude: fields[column] ?? Number.NaN,
        longitude: fields[column + 1] ?? Number.NaN,
      }));
      const [end, otherEnd] = places;
      // Another airport can be nearer to the middle of a runway than its ends.
      return end && otherEnd ? greatCirclePoints(end, otherEnd, 4) : places;
    })
    .filter(({ latitude, longitude }) => Number.isFinite(latitude) && Number.isFinite(longitude));
}

/** The land runways in an airport's `apt.dat` text, which can have tens of thousands of rows. */
function readRunways(aptDatText: string): RunwayGeometry[] {
  return [...aptDatText.matchAll(/^100[ \t].*$/gm)].flatMap(([row]) => {
    const fields = row.split(/\s+/);
    const first = readRunwayEnd(fields.slice(8));
    const second = readRunwayEnd(fields.slice(17));
    // A runway needs both ends; with one unreadable it is left out, while an unreadable width only
    // falls back to 45 m.
    if (!first || !second) return [];
    const widthM = Number(fields[1]);
    return { widthM: Number.isFinite(widthM) ? widthM : USUAL_WIDTH_M, ends: [first, second] };
  });
}

function readRunwayEnd([name = '', ...numbers]: string[]): RunwayGeometryEnd | null {
  // `displacedM` may be undefined or NaN in a short or odd row; the `||` below makes both 0.
  const [latitude = Number.NaN, longitude = Number.NaN, displacedM] = numbers.map(Number);
  return Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { name, latitude, longitude, displacedM: displacedM || 0 }
    : null;
}
