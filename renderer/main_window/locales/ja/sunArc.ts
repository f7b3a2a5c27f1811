/**
 * Labels local time in Japanese for the sun display.
 */
export const sunArc = {
  local: '現地時刻',
};
