/*
 * Turns pilots, controllers and ATIS stations of the VATSIM feed into the records shared by the
 * online networks. An ATIS goes through the controller's conversion first and then gets its own
 * role and text.
 */
import type { OnlinePilot, OnlineStation } from '@app/stores/onlineRecords';
import type { VatsimAtis, VatsimController, VatsimPilot } from '@common/feeds/vatsimFeed';
import { stationRoleFromCallsign } from './atcRoles';
import { atisLetterFromText } from './atis/atisLetter';
import { readFiledPlan } from './filedPlan';

/** The feed doesn't say whether an aircraft is on the ground: slower ones are taken to be. */
const AIRBORNE_FROM_KTS = 50;

/**
 * The cid becomes the id by which useSelectedPilot finds a pilot again in the next feed. At 49
 * knots an aircraft counts as on the ground, at 50 as airborne. Without a filed plan the flight
 * plan stays as empty as the feed has it.
 */
export function normalizeVatsimPilot(pilot: VatsimPilot): OnlinePilot {
  const plan = pilot.flight_plan;
  return {
    network: 'vatsim',
    id: pilot.cid,
    callsign: pilot.callsign,
    name: pilot.name,
    latitude: pilot.latitude,
    longitude: pilot.longitude,
    altitudeFt: pilot.altitude,
    groundspeedKts: pilot.groundspeed,
    headingDeg: pilot.heading,
    transponder: pilot.transponder || null,
    onGround: pilot.groundspeed < AIRBORNE_FROM_KTS,
    flightPlan:
      plan &&
      readFiledPlan({
        flightRules: plan.flight_rules,
        aircraft: plan.aircraft_short || plan.aircraft_faa,
        departure: plan.departure,
        arrival: plan.arrival,
        alternate: plan.alternate,
        altitude: plan.altitude,
        route: plan.route,
      }),
  };
}

export function normalizeVatsimController(controller: VatsimController): OnlineStation {
  const { callsign, name, frequency } = controller;
  const role = stationRoleFromCallsign(callsign);
  return { network: 'vatsim', callsign, name, frequency, role, atis: null };
}

/**
 * The role and atis must follow the spread, or the controller's values would replace them.
 */
export function normalizeVatsimAtis(station: VatsimAtis): OnlineStation {
  const lines = station.text_atis ?? [];
  return {
    ...normalizeVatsimController(station),
    role: 'ATIS',
    atis: { code: station.atis_code || atisLetterFromText(lines), lines },
  };
}
