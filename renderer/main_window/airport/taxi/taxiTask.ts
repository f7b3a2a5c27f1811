import type { StandCode } from '@common/airports/airport';
import type { RunwayArea, RunwayFrame } from './runwayArea';
import type { NetworkSnap } from './snapToNetwork';
import type { TaxiGraph } from './taxiGraph';

/** To lead an aircraft between a stand and a runway. */
export interface TaxiTask {
  graph: TaxiGraph;
  frame: RunwayFrame;
  area: RunwayArea;
  /** The stand's. */
  snap: NetworkSnap;
  sizeCode: StandCode | null;
}
