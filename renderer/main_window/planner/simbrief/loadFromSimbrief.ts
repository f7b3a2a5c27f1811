import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { enrichLoadedPlan } from '../enrichLoadedPlan';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { ofpToFlightPlan } from './ofpToFlightPlan';

/** Puts a briefing's plan on the map, and then adds what its stations are called. */
export function loadFromSimbrief(ofp: SimbriefOfp): void {
  const { origin, destination } = ofp;
  const fmsData = ofpToFlightPlan(ofp);
  useFlightPlanStore.setState({
    simbriefData: ofp,
    fmsData,
    fileName: `SimBrief: ${origin.icao_code}-${destination.icao_code}`,
    showFlightPlanBar: true,
    // It counted the waypoints of the plan before.
    selectedWaypointIndex: null,
    departure: { icao: origin.icao_code, runway: origin.plan_rwy },
    arrival: { icao: destination.icao_code, runway: destination.plan_rwy },
  });
  const { isOpen, chooseMap, setPanel } = usePlanBuilderStore.getState();
  chooseMap();
  // Its summary would lie below the planner.
  if (isOpen) setPanel('rail');
  void enrichLoadedPlan(fmsData);
}
