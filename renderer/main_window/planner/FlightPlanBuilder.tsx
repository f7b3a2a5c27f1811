import { usePlanRunner } from './decisions/usePlanRunner';
import { BuilderDock } from './dock/BuilderDock';
import { usePlanFuel } from './dock/usePlanFuel';
import { usePlannerPerformance } from './performance/usePlannerPerformance';
import { useSetupAircraft } from './performance/useSetupAircraft';
import { useBuilderVisitTracking } from './useBuilderVisitTracking';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** The flight planner. What it works out goes on while it is closed; only then nothing is drawn. */
export function FlightPlanBuilder() {
  const isOpen = usePlanBuilderStore((state) => state.isOpen);
  const markVisit = useBuilderVisitTracking(isOpen);
  useSetupAircraft(isOpen);
  const performance = usePlannerPerformance();
  const fuel = usePlanFuel(performance);
  usePlanRunner(markVisit);

  return isOpen && <BuilderDock performance={performance} fuel={fuel} markVisit={markVisit} />;
}
