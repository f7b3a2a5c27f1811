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

/** The other one at the airport of the followed one, which nobody may take for a part of that. */
export function laterRoute(guidance: FlightStripGuidance): GuidanceRoute | null {
  const followed = followedRoute(guidance);
  const isLater = (route: GuidanceRoute) => route !== followed && route.icao === followed?.icao;
  return guidanceRoutes(guidance).find(isLater) ?? null;
}
