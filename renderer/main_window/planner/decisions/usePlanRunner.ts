import { useEffect } from 'react';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { startPlanRunner } from './planRunner';

/** Lets the planner work, for as long as the main screen is there. */
export function usePlanRunner(markVisit: MarkVisit): void {
  useEffect(() => startPlanRunner(markVisit), [markVisit]);
}
