import type { Position } from '@common/geo/position';
import type {
  AirwayPreference,
  AutoRouteRequest,
  ProcedureJoin,
  RestrictedAirspaceRule,
} from '@common/plan/autoRoute';

/** What the router looks for. */
export interface AutoRouteInput {
  departure: Position;
  arrival: Position;
  /** Where the route begins and ends: at the airports, or at the ends of chosen procedures. */
  from: Position;
  to: Position;
  exits: ProcedureJoin[];
  entries: ProcedureJoin[];
  cruiseAltitudeFt: number;
  airways: AirwayPreference;
  directLegs: boolean;
  restrictedAirspace: RestrictedAirspaceRule;
  track: string | null;
}

const DEFAULT_CRUISE_FT = 18_000;

export function toAutoRouteInput({
  departure,
  arrival,
  routeFrom,
  routeTo,
  routeText: _current,
  cruiseAltitudeFt,
  ...wishes
}: AutoRouteRequest): AutoRouteInput {
  return {
    ...wishes,
    departure,
    arrival,
    from: routeFrom ?? departure,
    to: routeTo ?? arrival,
    cruiseAltitudeFt: cruiseAltitudeFt ?? DEFAULT_CRUISE_FT,
  };
}
