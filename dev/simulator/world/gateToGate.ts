/*
 * Strings the legs of the flight program together into one flight that starts at a stand and ends
 * there. The last leg waits without end and has the engines off, so this plan never runs out by
 * itself.
 */
import type { AircraftType } from './fleet';
import { land, takeOff, taxi, tour, wait } from './flightProgram';
import { runwayPlace, sampleAirfield, standPlace } from './places';
import { type PlannedFlight, standingAt } from './plannedFlight';
import { taxiRoute } from './taxiRoute';

interface GateToGate {
  type: AircraftType;
  stand: string;
  runway: string;
  touchdown?: Parameters<typeof land>[2];
}

/** A whole flight at the sample's main airport: from a stand, around, and back to it. */
export function gateToGate({ type, stand, runway, touchdown }: GateToGate): PlannedFlight {
  const airfield = sampleAirfield('EKZH');
  const gate = standPlace(airfield, stand);
  const threshold = runwayPlace(airfield, runway);
  if (!gate || !threshold) throw new Error(`EKZH has no ${stand} or no runway ${runway}`);
  // One route serves both ways: taxied as it is to the runway, and backwards after the landing.
  const out = taxiRoute(airfield, gate.position, threshold.position);
  return {
    type,
    start: standingAt(gate),
    legs: [
      wait(10),
      ...taxi(out),
      wait(5),
      takeOff(threshold, type),
      ...tour(threshold, type),
      ...land(threshold, type, touchdown),
      ...taxi(out.toReversed()),
      { ...wait(), enginesOff: true },
    ],
  };
}
