import type { AirportSummary } from '@common/airports/airport';

interface FlightPlanBuilderProps {
  airports: AirportSummary[];
  /** Draws itself as a narrow rail, to leave room for the other panel. */
  foldForSpace: boolean;
  inlineExplore: boolean;
  onActivate: () => void;
}

/** The flight planner. */
export function FlightPlanBuilder(_props: FlightPlanBuilderProps) {
  return null;
}
