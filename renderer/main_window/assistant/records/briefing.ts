/*
 * Turns a SimBrief plan, whose figures may come as text, into a small record with plain numbers
 * and null for what is unknown. shapeSimbriefBriefing reads the plan's sections and passes values
 * through a helper that fits their kind: text, number or duration. The text and number helpers
 * treat missing and empty values alike, so a reader need not tell the two apart.
 */
import {
  firstAlternate,
  type OfpValue,
  parseOfpDuration,
  parseOfpTime,
} from '@app/planner/simbrief/ofpValues';
import { parseStepClimbs } from '@app/planner/simbrief/stepClimbs';
import type { SimbriefAirport, SimbriefOfp } from '@common/plan/simbriefOfp';

/** SimBrief's plan without what only a pilot's eye makes use of. */
export function shapeSimbriefBriefing(ofp: SimbriefOfp) {
  // Fuel and weights keep the plan's own unit and are not converted. weight_unit tells which it
  // is, and says 'lbs' for whatever is not 'kgs'.
  const { general, aircraft, params, times, fuel, weights } = ofp;
  const alternate = firstAlternate(ofp);
  return {
    flight: textOrNull(`${general.icao_airline ?? ''}${general.flight_number ?? ''}`),
    aircraft: {
      icao: textOrNull(aircraft.icao_code),
      name: textOrNull(aircraft.name),
      reg: textOrNull(aircraft.reg),
    },
    generated: parseOfpTime(params.time_generated)?.toISOString() ?? null,
    airac_cycle: textOrNull(params.airac),
    from: airportBrief(ofp.origin),
    to: airportBrief(ofp.destination),
    alternate: alternate ? { icao: alternate.icao_code, name: textOrNull(alternate.name) } : null,
    route: general.route ?? null,
    sid: textOrNull(general.sid_ident),
    star: textOrNull(general.star_ident),
    initial_altitude_ft: numberOrNull(general.initial_altitude),
    step_climbs: parseStepClimbs(general.stepclimb_string).map(({ fix, altitudeFt }) => ({
      at: fix,
      altitude_ft: altitudeFt,
    })),
    cruise_mach: numberOrNull(general.cruise_mach),
    cost_index: textOrNull(general.costindex),
    distance_nm: numberOrNull(general.route_distance),
    time_enroute_min: minutesOrNull(times.est_time_enroute),
    block_time_min: minutesOrNull(times.est_block),
    average_wind_component_kts: numberOrNull(general.avg_wind_comp),
    weight_unit: params.units === 'kgs' ? 'kg' : 'lbs',
    fuel: {
      block: numberOrNull(fuel.plan_ramp),
      takeoff: numberOrNull(fuel.plan_takeoff),
      trip: numberOrNull(fuel.enroute_burn),
      landing: numberOrNull(fuel.plan_landing),
      taxi: numberOrNull(fuel.taxi),
      contingency: numberOrNull(fuel.contingency),
      alternate: numberOrNull(fuel.alternate_burn),
      reserve: numberOrNull(fuel.reserve),
      extra: numberOrNull(fuel.extra),
    },
    weights: {
      passengers: numberOrNull(weights.pax_count),
      payload: numberOrNull(weights.payload),
      zero_fuel: numberOrNull(weights.est_zfw),
      takeoff: numberOrNull(weights.est_tow),
      landing: numberOrNull(weights.est_ldw),
      max_takeoff: numberOrNull(weights.max_tow),
      max_landing: numberOrNull(weights.max_ldw),
    },
  };
}

const airportBrief = ({ icao_code, name, plan_rwy, metar }: SimbriefAirport) => ({
  icao: icao_code,
  name: textOrNull(name),
  planned_runway: textOrNull(plan_rwy),
  metar: textOrNull(metar),
});

/**
 * An empty string has to become null too, hence `||` and not `??`: a plan with neither airline nor
 * flight number joins to '' and gets the flight null.
 */
const textOrNull = (text: string | undefined): string | null => text || null;

function numberOrNull(value: OfpValue): number | null {
  // Number('') is 0, so an empty value is caught first, or an unknown fuel figure would read as
  // zero. Text that is no number also ends as null, while '0' stays 0.
  const number = value === '' ? Number.NaN : Number(value ?? Number.NaN);
  return Number.isFinite(number) ? number : null;
}

function minutesOrNull(duration: OfpValue): number | null {
  const seconds = parseOfpDuration(duration);
  // Both '7380', which is in seconds, and '2:03' come to 123 minutes.
  return seconds === null ? null : Math.round(seconds / 60);
}
