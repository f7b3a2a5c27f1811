/**
 * Italian word marking a time as local, in lower case to follow the time.
 */
export const sunArc = {
  local: 'locale',
};
