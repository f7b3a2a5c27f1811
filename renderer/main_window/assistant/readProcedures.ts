import { withoutFaaOnly } from '@app/planner/procedures/useBuilderProcedures';
import { queryClient } from '@app/queries/queryClient';
import { airportProceduresQuery } from '@app/queries/useAirportProcedures';

/** An airport's procedures, as far as the simulator knows them; empty lists where it has none. */
export async function readProcedures(icao: string) {
  const found = await queryClient.fetchQuery(airportProceduresQuery(icao));
  return {
    sids: withoutFaaOnly(found?.sids),
    stars: withoutFaaOnly(found?.stars),
    approaches: withoutFaaOnly(found?.approaches),
  };
}
