import type { FlightInit } from '@common/sim/flightInit';
import { type AircraftType, FLEET, regent90 } from './fleet';
import { type FlightLeg, ktToMs, land, takeOff, tour, wait } from './flightProgram';
import type { Motion } from './motion';
import { findAirfield, type Place, runwayPlace, standPlace } from './places';

export interface PlannedFlight {
  type: AircraftType;
  start: Motion;
  legs: FlightLeg[];
}

/** Why a flight can not start, in X-Plane's own codes. */
type FlightProblem =
  'missing_aircraft' | 'missing_airport' | 'missing_ramp' | 'missing_runway' | 'no_boats';

const HOME_AIRPORT = 'EKZH';
const HOME_RUNWAY = '04L';

/** What the simulator flies of its own accord. */
export const homeFlight = (): PlannedFlight => roundTrip(regent90, homeRunway());

/** What the simulator makes of a flight that it is asked for. */
export function planFlight(flight: FlightInit): PlannedFlight | FlightProblem {
  const { runway_start, ramp_start, lle_ground_start, lle_air_start } = flight;
  const type = FLEET.find(({ file }) => flight.aircraft.path.endsWith(`/${file}`));
  if (!type) return 'missing_aircraft';

  const airportStart = runway_start ?? ramp_start;
  if (airportStart) {
    const airfield = findAirfield(airportStart.airport_id);
    if (!airfield) return 'missing_airport';
    if (runway_start) {
      const runway = runwayPlace(airfield, runway_start.runway);
      return runway ? roundTrip(type, runway) : 'missing_runway';
    }
    const stand = standPlace(airfield, ramp_start?.ramp ?? '');
    return stand ? { type, start: standingAt(stand), legs: [wait()] } : 'missing_ramp';
  }

  const home = homeRunway();
  if (lle_ground_start) {
    const place = {
      ...home,
      position: lle_ground_start,
      headingDeg: lle_ground_start.heading_true,
    };
    return { type, start: standingAt(place), legs: [wait()] };
  }
  if (lle_air_start) {
    const { heading_true, elevation_in_meters, speed_in_meters_per_second } = lle_air_start;
    const start = {
      ...standingAt({ ...home, position: lle_air_start, headingDeg: heading_true }),
      altitudeM: elevation_in_meters,
      speedMs: speed_in_meters_per_second ?? ktToMs(type.cruiseKt),
    };
    return { type, start, legs: [...tour(home, type), ...land(home, type), wait()] };
  }
  return 'no_boats';
}

/** Off the runway, once around, and back onto it. */
function roundTrip(type: AircraftType, runway: Place): PlannedFlight {
  const legs = [wait(6), takeOff(runway, type), ...tour(runway, type), ...land(runway, type)];
  return { type, start: standingAt(runway), legs: [...legs, wait(40)] };
}

function homeRunway(): Place {
  const airfield = findAirfield(HOME_AIRPORT);
  const runway = airfield && runwayPlace(airfield, HOME_RUNWAY);
  if (!runway) throw new Error(`The sample installation has no ${HOME_AIRPORT} ${HOME_RUNWAY}`);
  return runway;
}

const standingAt = ({ position, headingDeg, elevationM }: Place): Motion => ({
  position: { latitude: position.latitude, longitude: position.longitude },
  altitudeM: elevationM,
  groundM: elevationM,
  headingDeg,
  pitchDeg: 0,
  rollDeg: 0,
  speedMs: 0,
  verticalSpeedMs: 0,
  gNormal: 1,
});
