/**
 * English notices for a lost internet connection and for X-Plane no longer answering.
 */
export const app = {
  offline: "You're offline. Weather, traffic and maps will update when you reconnect.",
  xplaneGone: 'X-Plane no longer answers. Corvane reconnects when it is back.',
} as const;
