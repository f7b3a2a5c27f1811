import type { MapRef } from '@app/map/mapRef';
import type { OnlineNetwork, OnlinePilot } from './onlineRecords';

interface NetworkTrafficInput {
  mapRef: MapRef;
  network: OnlineNetwork | null;
  pilots: OnlinePilot[];
}

/** Draws the pilots of the online network. */
export function useNetworkTraffic(_input: NetworkTrafficInput): void {
  // Draws nothing yet.
}
