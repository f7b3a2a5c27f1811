import { usePlanBuilderStore } from '../usePlanBuilderStore';

export const END_PICKER_IDS = { departure: 'plan-departure', arrival: 'plan-arrival' } as const;

/**
 * Has the pilot's next key begin the search for the airport that the plan still lacks. False when it
 * has both, or when the planner doesn't show.
 */
export function focusMissingEnd(): boolean {
  const { departure, arrival } = usePlanBuilderStore.getState();
  if (departure && arrival) return false;
  const picker = document.getElementById(END_PICKER_IDS[departure ? 'arrival' : 'departure']);
  picker?.focus();
  return picker !== null;
}
