import { isPlannerAtRest } from '@app/planner/decisions/isPlannerAtRest';
import { waitUntil } from './waitUntil';

const LIMIT_MS = 20_000;

/** Waits until the planner has worked out what was changed, as far as it comes in this time. */
export const plannerAtRest = (): Promise<boolean> => waitUntil(isPlannerAtRest, LIMIT_MS);
