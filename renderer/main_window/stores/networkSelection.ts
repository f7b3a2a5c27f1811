import type { OnlineNetwork } from './onlineRecords';

/** The online pilot that is picked on the map. */
export interface NetworkSelection {
  kind: 'pilot';
  network: OnlineNetwork;
  id: number;
}
