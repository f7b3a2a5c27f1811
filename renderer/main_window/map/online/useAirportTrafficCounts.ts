import { type TrafficCounts, trafficCountsByIcao } from './onlineTraffic';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Filed departures and arrivals on the active network, by ICAO code. */
export function useAirportTrafficCounts(): ReadonlyMap<string, TrafficCounts> {
  return trafficCountsByIcao(useOnlineNetwork().pilots);
}
