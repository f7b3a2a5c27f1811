import type { AirportSummary } from '@common/airports/airport';
import { useDelayedResolution } from './useDelayedResolution';

interface FlightPlanBuilderProps {
  airports: AirportSummary[];
  /** Draws itself as a narrow rail, to leave room for the other panel. */
  foldForSpace: boolean;
  inlineExplore: boolean;
  onActivate: () => void;
}

/** The flight planner. It keeps its route resolved without being seen. */
export function FlightPlanBuilder(_props: FlightPlanBuilderProps) {
  useDelayedResolution();
  return null;
}
