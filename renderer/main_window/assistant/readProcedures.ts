import { knownProcedures, type ProcedureLists } from '@app/planner/procedures/knownProcedures';
import { queryClient } from '@app/queries/queryClient';
import { airportProceduresQuery } from '@app/queries/useAirportProcedures';

/** An airport's procedures, as far as the simulator knows them; empty lists where it has none. */
export const readProcedures = async (icao: string): Promise<ProcedureLists> =>
  knownProcedures(await queryClient.fetchQuery(airportProceduresQuery(icao)));
