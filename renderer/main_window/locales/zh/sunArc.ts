/**
 * Chinese label that marks a time as local.
 */
export const sunArc = {
  local: '当地时间',
};
