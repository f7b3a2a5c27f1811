/**
 * A single label, `local`, marking a time as local rather than UTC.
 */
export const sunArc = {
  local: 'local',
};
