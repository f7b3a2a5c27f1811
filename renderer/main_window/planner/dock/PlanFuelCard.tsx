/*
 * Gathers the fuel card's props from several places: the performance data, fuel plan, wind and
 * vias come from the parent, the contingency percentage from the settings, and the airport codes
 * from the plan builder store. The fuel type is derived here from the aircraft class. The props
 * from usePlanWeights are spread last, so they win over a prop of the same name set above them.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useTranslation } from 'react-i18next';
import { FuelPlanCard } from '../fuel/FuelPlanCard';
import { fuelTypeForClass } from '../performance/performanceProfile';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import type { PlanFuel } from './usePlanFuel';
import { usePlanWeights } from './usePlanWeights';

interface PlanFuelCardProps extends PlanFuel {
  performance: PlannerPerformance;
}

/** The fuel card with all that the plan, the settings and the flight's set-up tell it. */
export function PlanFuelCard({ performance, fuelPlan, wind, vias }: PlanFuelCardProps) {
  const { t } = useTranslation();
  const { aircraft, builtin, pilotProfile, perf, cls } = performance;
  const contingencyPercent = useSettingsStore((state) => state.planner.contingencyPercent);
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao ?? '');
  const arrivalIcao = usePlanBuilderStore((state) => state.arrival?.icao ?? '');
  // Stays null without an alternate, because the card gets it as a prop of its own. The other two
  // codes only fill the nav log title, where an empty string leaves a blank.
  const alternateIcao = usePlanBuilderStore((state) => state.alternate?.icao ?? null);
  const weights = usePlanWeights(performance, fuelPlan);

  return (
    <FuelPlanCard
      label={t('planBuilder.fuel')}
      plan={fuelPlan}
      aircraft={
        aircraft && {
          aircraftType: aircraft.icao,
          name: aircraft.name,
          usableFuelLbs: aircraft.usableFuelLbs,
          fuelType: fuelTypeForClass(cls),
        }
      }
      hasProfile={perf !== null}
      isPilotProfile={pilotProfile !== null}
      contingencyPercent={contingencyPercent}
      alternateIcao={alternateIcao}
      source={builtin?.source ?? null}
      profileAltitudeFt={builtin?.cruiseAltitudeFt ?? null}
      wind={wind}
      vias={vias}
      navLogTitle={t('planBuilder.navLog.subtitle', {
        departure: departureIcao,
        arrival: arrivalIcao,
        type: aircraft?.icao ?? '',
      })}
      {...weights}
    />
  );
}
