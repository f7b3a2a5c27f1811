/*
 * Query options that fetch the simulation notice and never count it stale.
 */
import { queryOptions } from '@tanstack/react-query';

export const simulationNoticeQuery = queryOptions({
  queryKey: ['app', 'simulationNotice'],
  queryFn: () => appAPI.getSimulationNotice(),
  staleTime: Number.POSITIVE_INFINITY,
});
