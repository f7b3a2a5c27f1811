import { isLoadedByXPlane } from '@app/stores/launch/aircraftLoad';
import { DEFAULT_LIVERY, type LaunchState } from '@app/stores/launch/useLaunchStore';
import { airStartAltitudeM, type StartPosition, startsInFlight } from '@app/stores/startPosition';
import { timeZoneOf } from '@app/time/localClock';
import { normalizeDegrees } from '@common/geo/angles';
import type { Position } from '@common/geo/position';
import { normalizeRunwayDesignator } from '@common/nav/readRunwayEnds';
import type { FlightInit } from '@common/sim/flightInit';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { unitConstants } from '@common/units/unitConstants';
import { buildWeatherInit } from './weather/buildWeatherInit';

/** X-Plane has so many places for fuel tanks, and as many for payload. */
const SLOT_COUNT = 9;
const TUG_PATH = 'Aircraft/Laminar Research/Cessna 172 SP/Cessna_172SP.acf';

/** What of the pilot's choices makes the flight. */
export type FlightSetup = Pick<
  LaunchState,
  | 'selectedLivery'
  | 'tankPercentages'
  | 'payloadWeights'
  | 'timeOfDay'
  | 'useRealWorldTime'
  | 'coldAndDark'
  | 'weatherConfig'
>;

/** The flight as X-Plane takes it. Throws where the start makes none. */
export function buildFlightInit(
  aircraft: ScannedAircraft,
  setup: FlightSetup,
  start: StartPosition,
  timeMs = Date.now(),
): FlightInit {
  const { selectedLivery: livery, payloadWeights, tankPercentages } = setup;
  return {
    aircraft: { path: aircraft.path, ...(livery !== DEFAULT_LIVERY && { livery }) },
    ...(!isLoadedByXPlane(aircraft) && {
      weight: {
        fueltank_weight_in_kilograms: fuelTankSlotsKg(aircraft, tankPercentages),
        payload_weight_in_kilograms: payloadSlotsKg(aircraft, payloadWeights),
      },
    }),
    engine_status: { all_engines: { running: !startsCold(setup, start) } },
    ...startLocationInit(start),
    ...timeInit(setup, start, timeMs),
    weather: buildWeatherInit(setup.weatherConfig, start),
  };
}

/** In the air the engines run, whatever the pilot has chosen for starts on the ground. */
export const startsCold = (
  { coldAndDark }: Pick<FlightSetup, 'coldAndDark'>,
  start: StartPosition | null,
): boolean => coldAndDark && !(start && startsInFlight(start));

/** Each tank's fuel stands where X-Plane has that tank, as each station's payload does. */
export function fuelTankSlotsKg(
  { tankRatios, tankIndices, maxFuel }: ScannedAircraft,
  tankPercentages: readonly number[],
): number[] {
  const slots = emptySlots();
  tankRatios.forEach((ratio, tank) => {
    const fuelLb = ratio * maxFuel * ((tankPercentages[tank] ?? 0) / 100);
    slots[tankIndices[tank] ?? tank] = fuelLb * unitConstants.kgPerLb;
  });
  return slots;
}

function payloadSlotsKg(
  { payloadStations }: ScannedAircraft,
  payloadWeights: readonly number[],
): number[] {
  const slots = emptySlots();
  payloadStations.forEach(({ slot }, station) => {
    slots[slot] = (payloadWeights[station] ?? 0) * unitConstants.kgPerLb;
  });
  return slots;
}

const emptySlots = () => Array<number>(SLOT_COUNT).fill(0);

type StartLocation = Pick<
  FlightInit,
  'lle_air_start' | 'boat_start' | 'lle_ground_start' | 'ramp_start' | 'runway_start'
>;

/** Has exactly one of its keys. */
export function startLocationInit(start: StartPosition): StartLocation {
  if (start.type === 'custom' || start.startsByPlace) return freeStart(start);
  if (start.type === 'ramp') return { ramp_start: { airport_id: start.airport, ramp: start.name } };
  const { approachDistanceNm, towType } = start;
  return {
    runway_start: {
      airport_id: start.airport,
      runway: (!start.isHelipad && normalizeRunwayDesignator(start.name)) || start.name,
      ...(approachDistanceNm !== undefined && {
        final_distance_in_nautical_miles: withFraction(approachDistanceNm),
      }),
      ...(towType && { tow_type: towType }),
      ...(towType === 'tug' && { tow_aircraft: { path: TUG_PATH } }),
    },
  };
}

function freeStart(start: StartPosition): StartLocation {
  const place = {
    latitude: withFraction(start.latitude, 90),
    longitude: withFraction(start.longitude, 180),
  };
  const heading_true = withFraction(normalizeDegrees(start.heading), 360);
  const { customStartMode: mode = 'ground', boatPosition, boatApproachNm } = start;
  switch (mode) {
    case 'ground':
      return { lle_ground_start: { ...place, heading_true } };
    case 'air':
      return {
        lle_air_start: {
          ...place,
          elevation_in_meters: withFraction(airStartAltitudeM(start)),
          heading_true,
          speed_in_meters_per_second: withFraction(airSpeedOf(start)),
        },
      };
    default:
      return {
        boat_start: {
          boat_name: mode,
          boat_location: place,
          ...(boatPosition
            ? { start_position: boatPosition }
            : boatApproachNm !== undefined && {
                final_distance_in_nautical_miles: withFraction(boatApproachNm),
              }),
        },
      };
  }
}

/** A start in the air is none without a speed. */
export const hasAirSpeed = ({ airSpeedMs = 0 }: StartPosition): boolean =>
  Number.isFinite(airSpeedMs) && airSpeedMs > 0;

export const isAirStart = ({ type, customStartMode }: StartPosition): boolean =>
  type === 'custom' && customStartMode === 'air';

function airSpeedOf(start: StartPosition): number {
  if (!hasAirSpeed(start)) throw new Error('Air start requires a positive, finite speed.');
  return start.airSpeedMs ?? 0;
}

/** A place must have a fraction for X-Plane, so a whole number gets a trace more, or less at its limit. */
function withFraction(value: number, limit = Number.POSITIVE_INFINITY): number {
  if (!Number.isInteger(value)) return value;
  return value + 0.001 > limit ? value - 0.001 : value + 0.001;
}

function timeInit(
  { useRealWorldTime, timeOfDay }: FlightSetup,
  place: Position,
  timeMs: number,
): Pick<FlightInit, 'use_system_time' | 'local_time'> {
  if (useRealWorldTime) return { use_system_time: true };
  // The day ends where it begins: midnight at its end is sent as the one at its beginning.
  return {
    local_time: { day_of_year: dayOfYearAt(place, timeMs), time_in_24_hours: timeOfDay % 24 },
  };
}

/** From 0, by the calendar of the place, as the pilot reads it there. */
export function dayOfYearAt(place: Position, timeMs: number): number {
  // Swedes write dates as the standard does.
  const date = new Intl.DateTimeFormat('sv', { timeZone: timeZoneOf(place) }).format(timeMs);
  const [year] = date.split('-');
  return (Date.parse(date) - Date.parse(`${year}-01-01`)) / 86_400_000;
}
