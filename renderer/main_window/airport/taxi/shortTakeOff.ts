import type { AirportRunway } from '@common/airports/airportData';
import { findEntries } from './holdPoints';
import { runwayArea, runwayFrame } from './runwayArea';
import type { TaxiGraph } from './taxiGraph';

interface ShortTakeOff {
  /** Where the aircraft enters the runway; empty where that has no name. */
  taxiway: string;
  /** Metres of the runway from there on. */
  length: number;
}

/** The share of the runway that nobody misses. */
const USUAL_LOSS = 0.1;

/** What is left of the runway where a departure doesn't enter it at its end; null where it does. */
export function shortTakeOff(
  graph: TaxiGraph,
  runways: readonly AirportRunway[],
  runway: string,
  nodeIds: readonly number[],
): ShortTakeOff | null {
  const frame = runwayFrame(runways, runway);
  if (!frame) return null;
  const entries = findEntries(graph, frame, runwayArea(graph, frame));
  // The pilot may have led the route on, past the line.
  const lastHold = nodeIds.findLast((id) => entries.some(({ holdNodeId }) => holdNodeId === id));
  const [entry] = entries
    .filter(({ holdNodeId }) => holdNodeId === lastHold)
    .sort((one, other) => one.along - other.along);
  if (!entry || entry.along <= USUAL_LOSS * frame.length) return null;
  return { taxiway: entry.taxiway, length: frame.length - entry.along };
}
