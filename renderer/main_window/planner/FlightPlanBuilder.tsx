import { BuilderDock } from './dock/BuilderDock';
import { useAutomaticAlternate } from './dock/useAutomaticAlternate';
import { usePlanFuel } from './dock/usePlanFuel';
import { useStableControl } from './dock/useStableControl';
import { usePlannerPerformance } from './performance/usePlannerPerformance';
import { useSetupAircraft } from './performance/useSetupAircraft';
import { useBuilderProcedures } from './procedures/useBuilderProcedures';
import { useSafeAltitudes } from './profile/useSafeAltitudes';
import { useCruiseLevelControl } from './route/useCruiseLevelControl';
import { useBuilderVisitTracking } from './useBuilderVisitTracking';
import { useDelayedResolution } from './useDelayedResolution';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** The flight planner. What it works out goes on while it is closed; only then nothing is drawn. */
export function FlightPlanBuilder() {
  const isOpen = usePlanBuilderStore((state) => state.isOpen);
  const markVisit = useBuilderVisitTracking(isOpen);
  useSetupAircraft(isOpen);
  const performance = usePlannerPerformance();
  const procedures = useBuilderProcedures(isOpen);
  const routeSafeFt = useSafeAltitudes()?.routeFt ?? null;
  const control = useStableControl(
    useCruiseLevelControl({
      isOpen,
      procedures,
      aircraftType: performance.aircraft?.icao ?? null,
      aircraftClass: performance.cls,
      gradients: performance.profilePerf,
      routeSafeFt,
      markVisit,
    }),
  );
  const fuel = usePlanFuel(performance);
  useAutomaticAlternate(performance.cls);
  useDelayedResolution();

  return (
    isOpen && (
      <BuilderDock
        performance={performance}
        procedures={procedures}
        control={control}
        fuel={fuel}
        markVisit={markVisit}
      />
    )
  );
}
