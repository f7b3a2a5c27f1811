/**
 * The Russian word that marks a time as local.
 */
export const sunArc = {
  local: 'местное',
};
