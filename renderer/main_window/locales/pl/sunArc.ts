/**
 * The Polish word for local time, lowercase so it can follow other text.
 */
export const sunArc = {
  local: 'lokalny',
};
