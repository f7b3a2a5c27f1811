/*
 * Turns a request into the state in which the aircraft begins and the legs that it then flies, or
 * into a code for what is missing. The aircraft is checked first, then the kinds of start in a
 * fixed order: runway or ramp, ground, air and ship. The legs are flown one after the other, and
 * once they run out the home flight begins, so a plan that shall stay where it ends closes with an
 * endless wait.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import type { FlightInit } from '@common/sim/flightInit';
import { type AircraftType, regent90 } from './fleet';
import { type FlightLeg, GLIDE_SLOPE, ktToMs, land, takeOff, tour, wait } from './flightProgram';
import { type Installation, sampleInstallation } from './installation';
import type { Motion } from './motion';
import type { Place } from './places';

export interface PlannedFlight {
  type: AircraftType;
  start: Motion;
  legs: FlightLeg[];
}

/** Why a flight can not start, in X-Plane's own codes. */
export type FlightProblem =
  | 'missing_aircraft'
  | 'missing_livery'
  | 'missing_airport'
  | 'missing_ramp'
  | 'missing_runway'
  | 'no_boats';

const HOME_AIRPORT = 'EKZH';
const HOME_RUNWAY = '04L';
const DECK_M = 20;

/** What the simulator flies of its own accord. */
export const homeFlight = (): PlannedFlight => roundTrip(regent90, homeRunway());

/** What the simulator makes of a flight that it is asked for. */
export function planFlight(
  flight: FlightInit,
  { findAircraft, findAirport }: Installation = sampleInstallation,
): PlannedFlight | FlightProblem {
  const { runway_start, ramp_start, lle_ground_start, lle_air_start, boat_start } = flight;
  const found = findAircraft(flight.aircraft);
  if (typeof found === 'string') return found;
  const tanks = flight.weight?.fueltank_weight_in_kilograms;
  // A copy, because the aircraft found may be the fleet's own object, which other flights share.
  // Tanks of 1500 and 1500 kg make 3000 kg of fuel.
  const type = tanks ? { ...found, fuelKg: tanks.reduce((sum, tank) => sum + tank) } : found;

  // If both are given, the runway wins.
  const airportStart = runway_start ?? ramp_start;
  if (airportStart) {
    const airport = findAirport(airportStart.airport_id);
    if (!airport) return 'missing_airport';
    if (runway_start) {
      // Helipads are asked for under the runway's name too, so they are tried first. From there
      // the aircraft only waits.
      const helipad = airport.helipad(runway_start.runway);
      if (helipad) return parked(type, helipad);
      const runway = airport.runway(runway_start.runway);
      if (!runway) return 'missing_runway';
      const finalNm = runway_start.final_distance_in_nautical_miles;
      // A distance of 0 counts as none and means a start on the runway.
      return finalNm ? finalApproach(type, runway, finalNm) : roundTrip(type, runway);
    }
    const stand = airport.stand(ramp_start?.ramp ?? '');
    return stand ? parked(type, stand) : 'missing_ramp';
  }

  // The starts below give no height of the ground, so they borrow the home runway's elevation.
  const home = homeRunway();
  if (lle_ground_start) {
    const place = {
      ...home,
      position: lle_ground_start,
      headingDeg: lle_ground_start.heading_true,
    };
    return parked(type, place);
  }
  if (lle_air_start) {
    const { heading_true, elevation_in_meters, speed_in_meters_per_second } = lle_air_start;
    // The given height and speed must come after the spread, which sets the aircraft on the ground
    // and at rest. A given speed of 0 is kept.
    const start = {
      ...standingAt({ ...home, position: lle_air_start, headingDeg: heading_true }),
      altitudeM: elevation_in_meters,
      speedMs: speed_in_meters_per_second ?? ktToMs(type.cruiseKt),
    };
    return { type, start, legs: [...tour(home, type), ...land(home, type), wait()] };
  }
  const position = boat_start?.boat_location;
  // Being the last kind of start, this also answers a request that names no start at all.
  if (!position) return 'no_boats';
  // A deck is treated as a runway that points north, so an approach to it comes from the south.
  const deck = { position, headingDeg: 0, elevationM: DECK_M };
  const finalNm = boat_start.final_distance_in_nautical_miles;
  return finalNm ? finalApproach(type, deck, finalNm) : parked(type, deck);
}

const parked = (type: AircraftType, place: Place): PlannedFlight => ({
  type,
  start: standingAt(place),
  legs: [wait()],
});

/** Off the runway, once around, and back onto it. */
function roundTrip(type: AircraftType, runway: Place): PlannedFlight {
  const legs = [wait(6), takeOff(runway, type), ...tour(runway, type), ...land(runway, type)];
  // After 40 seconds at a standstill the plan is over, and the home flight follows.
  return { type, start: standingAt(runway), legs: [...legs, wait(40)] };
}

/**
 * Begins on the same slope that the descent follows: 3 NM out, that is 5556 m × tan 3°, about 291
 * m above the runway.
 */
function finalApproach(type: AircraftType, runway: Place, distanceNm: number): PlannedFlight {
  const position = destinationPoint(runway.position, runway.headingDeg + 180, distanceNm);
  const start = {
    ...standingAt({ ...runway, position }),
    altitudeM: runway.elevationM + nmToMetres(distanceNm) * GLIDE_SLOPE,
    speedMs: ktToMs(type.approachKt),
  };
  return { type, start, legs: [...land(runway, type), wait()] };
}

function homeRunway(): Place {
  // Taken from the sample even when the flight is planned for another installation.
  const runway = sampleInstallation.findAirport(HOME_AIRPORT)?.runway(HOME_RUNWAY);
  if (!runway) throw new Error(`The sample installation has no ${HOME_AIRPORT} ${HOME_RUNWAY}`);
  return runway;
}

/**
 * Height and ground are equal, so the wheels count as down. Only the two coordinates are copied,
 * since a position may come from a request with more fields.
 */
export const standingAt = ({ position, headingDeg, elevationM }: Place): Motion => ({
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
