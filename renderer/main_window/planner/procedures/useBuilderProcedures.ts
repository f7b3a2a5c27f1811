/*
 * Takes the SIDs from the plan's departure and the STARs and approaches from its arrival, each
 * airport's procedures loaded by its own query.
 */
import { useAirportProcedures } from '@app/queries/useAirportProcedures';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { knownProcedures, type ProcedureLists } from './knownProcedures';

/** What the pilot can choose from for the plan's two airports. */
export function useBuilderProcedures(): ProcedureLists {
  // Selecting just the code spares a render when the runway changes.
  const departure = usePlanBuilderStore((state) => state.departure?.icao ?? null);
  const arrival = usePlanBuilderStore((state) => state.arrival?.icao ?? null);
  const { sids } = knownProcedures(useAirportProcedures(departure).data);
  const { stars, approaches } = knownProcedures(useAirportProcedures(arrival).data);
  return { sids, stars, approaches };
}
