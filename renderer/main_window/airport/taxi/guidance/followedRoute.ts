import type { FlightStripGuidance, GuidanceRoute } from '@common/app/flightStrip';

/** The published ones, the departure first. */
export const guidanceRoutes = ({
  departure,
  arrival,
}: Pick<FlightStripGuidance, 'departure' | 'arrival'>): GuidanceRoute[] =>
  [departure, arrival].filter((route) => route !== null);

/** The one that the pilot is guided along. A finished arrival stays until a departure is planned. */
export const followedRoute = ({
  going,
  departure,
  arrival,
}: FlightStripGuidance): GuidanceRoute | null =>
  going === 'arrival' ? arrival : (departure ?? arrival);
