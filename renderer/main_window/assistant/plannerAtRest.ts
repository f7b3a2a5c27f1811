import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { queryClient } from '@app/queries/queryClient';
import { queryKeys } from '@app/queries/queryKeys';
import { waitUntil } from './waitUntil';

/**
 * Together longer than the planner waits after a change before it goes on. They are counted, since a
 * computer that the simulator keeps busy can be late with both.
 */
const CALM_CHECKS = 9;
const LIMIT_MS = 20_000;

/**
 * Waits until the open planner has looked up what was changed, and picked what belongs to it: for new
 * airports their runways, a level, a route and its procedures, each after the one before.
 */
export async function plannerAtRest(): Promise<void> {
  let calmChecks = 0;
  const stopListening = usePlanBuilderStore.subscribe(() => {
    calmChecks = 0;
  });
  await waitUntil(() => {
    calmChecks = isPlannerBusy() ? 0 : calmChecks + 1;
    return calmChecks > CALM_CHECKS;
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
