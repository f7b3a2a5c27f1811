import { useAppStore } from './useAppStore';
import { type ShownLanding, useLiveFlightStore } from './useLiveFlightStore';

/** Draws the airport of a landing, with its taxiways and stands, wherever the map is. */
export function openLandingAirport({ flightId, report }: ShownLanding): void {
  const { flight } = useLiveFlightStore.getState().live;
  const nearest = flight?.id === flightId ? flight.arrival : null;
  const icao = report.runway?.icao ?? nearest?.icao;
  if (icao) useAppStore.getState().requestSelectAirport(icao, { keepsView: true });
}
