/*
 * Joins two sets of procedures list by list, keeping the own ones first and in their order.
 */
import type { AirportProcedures, Procedure } from '@common/nav/procedures';

/** Adds the FAA's procedures to the simulator's own, which win where both have one. */
export function mergeAirportProcedures(
  own: AirportProcedures | null,
  faa: AirportProcedures,
): AirportProcedures {
  if (!own) return faa;
  return {
    icao: own.icao,
    sids: mergeProcedures(own.sids, faa.sids),
    stars: mergeProcedures(own.stars, faa.stars),
    approaches: mergeProcedures(own.approaches, faa.approaches),
  };
}

function mergeProcedures(own: Procedure[], others: Procedure[]): Procedure[] {
  // Compared by name and transition, so an own "I16L/NORTH" does not keep out another side's
  // "I16L/SOUTH".
  const known = new Set(own.map(keyOf));
  return [...own, ...others.filter((procedure) => !known.has(keyOf(procedure)))];
}

const keyOf = ({ name, transition }: Procedure) => `${name}/${transition ?? ''}`;
