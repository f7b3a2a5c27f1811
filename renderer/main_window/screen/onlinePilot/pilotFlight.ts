import type { PlannedFlight } from '@app/planner/planBuilderState';
import { toPlanEndpoint } from '@app/planner/planEndpoint';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';

/** A pilot's flight as filed; null where the simulator lacks one of its airports. */
export function pilotFlight(
  { network, flightPlan }: OnlinePilot,
  airports: readonly AirportSummary[],
): PlannedFlight | null {
  const departure = findAirport(airports, flightPlan?.departure ?? '');
  const arrival = findAirport(airports, flightPlan?.arrival ?? '');
  if (!flightPlan || !departure || !arrival) return null;
  return {
    departure: toPlanEndpoint(departure),
    arrival: toPlanEndpoint(arrival),
    // Who files no route flies straight there. The planner would look for one of its own.
    routeText: plainRoute(flightPlan.route) || 'DCT',
    cruiseAltitudeFt: flightPlan.cruiseAltitudeFt,
    routeSource: network,
  };
}

/** A plus marks what a controller has changed, and a SID can have its runway behind it: "BENOT1N/04". */
const plainRoute = (filed: string): string =>
  filed.replace(/(?<=^|\s)\+/g, '').replace(/([A-Z]\d[A-Z]?)\/\d\d[LCR]?(?=\s|$)/gi, '$1');
