import { oncePerObject } from '@common/collections/oncePerObject';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';

export type ProcedureLists = Omit<AirportProcedures, 'icao'>;

const NO_PROCEDURES: ProcedureLists = { sids: [], stars: [], approaches: [] };

/** An airport's procedures, as far as the simulator knows them: it lacks the FAA's for helicopters. */
export const knownProcedures = (found: AirportProcedures | null | undefined): ProcedureLists =>
  found ? withoutFaaOnly(found) : NO_PROCEDURES;

const withoutFaaOnly = oncePerObject(({ sids, stars, approaches }: AirportProcedures) => {
  const isKnown = ({ faaOnly }: Procedure) => !faaOnly;
  return {
    sids: sids.filter(isKnown),
    stars: stars.filter(isKnown),
    approaches: approaches.filter(isKnown),
  };
});
