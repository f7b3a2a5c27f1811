/**
 * Holds the English label that marks a time as local.
 */
export const sunArc = {
  local: 'local',
} as const;
