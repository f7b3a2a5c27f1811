import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { queryClient } from '@app/queries/queryClient';
import { queryKeys } from '@app/queries/queryKeys';
import { waitUntil } from './waitUntil';

/** Longer than the planner waits after a change before it goes on. */
const REST_MS = 900;
const LIMIT_MS = 20_000;

/**
 * Waits until the open planner has looked up what was changed, and picked what belongs to it: for new
 * airports their runways, a level, a route and its procedures, each after the one before.
 */
export async function plannerAtRest(): Promise<void> {
  let busyAt = performance.now();
  const stopListening = usePlanBuilderStore.subscribe(() => {
    busyAt = performance.now();
  });
  await waitUntil(() => {
    if (isPlannerBusy()) busyAt = performance.now();
    return performance.now() - busyAt >= REST_MS;
  }, LIMIT_MS);
  stopListening();
}

const READ_BY_PLANNER = [queryKeys.procedures, queryKeys.runways, queryKeys.oceanicTracks];

function isPlannerBusy(): boolean {
  const { departure, arrival, status, autoRouting, filedProcedures } =
    usePlanBuilderStore.getState();
  const isLookupDue = status === 'idle' && departure !== null && arrival !== null;
  return (
    status === 'resolving' ||
    isLookupDue ||
    autoRouting ||
    filedProcedures !== null ||
    READ_BY_PLANNER.some((queryKey) => queryClient.isFetching({ queryKey }) > 0)
  );
}
