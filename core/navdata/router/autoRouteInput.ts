import type { Position } from '@common/geo/position';
import type {
  AirwayPreference,
  AutoRouteRequest,
  ProcedureJoin,
  RestrictedAirspaceRule,
} from '@common/plan/autoRoute';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';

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

/** All but the two airports can be left out of a request. */
export function toAutoRouteInput({
  departure,
  arrival,
  ...wishes
}: Pick<AutoRouteRequest, 'departure' | 'arrival'> & Partial<AutoRouteRequest>): AutoRouteInput {
  const { airways, track } = wishes;
  return {
    departure,
    arrival,
    from: wishes.routeFrom ?? departure,
    to: wishes.routeTo ?? arrival,
    exits: wishes.exits ?? [],
    entries: wishes.entries ?? [],
    cruiseAltitudeFt: wishes.cruiseAltitudeFt ?? DEFAULT_CRUISE_FT,
    airways: airways === 'high' || airways === 'low' ? airways : 'cruise',
    directLegs: wishes.directLegs !== false,
    restrictedAirspace: wishes.restrictedAirspace === 'avoid' ? 'avoid' : 'cross',
    track: track && NAT_TRACK_NAME.test(track) ? track : null,
  };
}
