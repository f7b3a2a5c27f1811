/**
 * Words lost connections in pirate English, separating the internet from X-Plane.
 */
export const app = {
  offline: 'Ye be offline. Weather, other ships and maps will update when ye reconnect.',
  xplaneGone: 'X-Plane no longer answers the hail. Corvane reconnects when it be back.',
};
