/**
 * Holds the German label that marks a time as local.
 */
export const sunArc = {
  local: 'Ortszeit',
};
