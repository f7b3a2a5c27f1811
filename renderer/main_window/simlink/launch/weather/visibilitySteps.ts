export const VISIBILITY_STEPS_KM = [
  0.1, 0.25, 0.5, 1, 2, 3, 5, 8, 10, 15, 20, 30, 50, 80, 120, 160,
] as const;

/** The place of the step that is nearest; of two as near, the lower one. */
export function nearestVisibilityStep(km: number): number {
  const distances = VISIBILITY_STEPS_KM.map((step) => Math.abs(step - km));
  return distances.indexOf(Math.min(...distances));
}
