import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useTranslation } from 'react-i18next';
import type { ClassGradients } from '../performance/performanceProfile';
import type { PickedAircraft } from '../planBuilderState';
import type { BuilderProcedures } from '../procedures/useBuilderProcedures';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { type CruiseIssue, cruiseIssue } from './cruiseIssue';
import { natTrackFromRoute } from './natTracks';
import { useAircraftLevel } from './useAircraftLevel';
import { useLevelSuggestion } from './useLevelSuggestion';
import { useNewPlan } from './useNewPlan';
import { type OceanCrossing, useOceanCrossing } from './useOceanCrossing';
import { useRouteLevel } from './useRouteLevel';
import { type RouteSearches, useRouteSearches } from './useRouteSearches';

export type { CruiseIssue };

interface CruiseLevelControlInput {
  isOpen: boolean;
  procedures: Pick<BuilderProcedures, 'joins' | 'loading'>;
  /** Null while no aircraft is known. */
  aircraftType: string | null;
  aircraftClass: AircraftClass;
  gradients: ClassGradients;
  /** At which the plan on the map clears the ground; null until that is known. */
  routeSafeFt: number | null;
  markVisit: MarkVisit;
}

export interface CruiseLevelControl
  extends Pick<OceanCrossing, 'crossing' | 'natFeed'>,
    RouteSearches {
  cruiseIssue: CruiseIssue | null;
  /** The ocean track that the route names. */
  selectedTrack: string | null;
  /** Null follows the simulator. */
  handleAircraftChange: (aircraft: PickedAircraft | null) => void;
}

/** Keeps the cruise level sensible, and an automatic route in step with it. */
export function useCruiseLevelControl({
  isOpen,
  procedures: { joins, loading },
  aircraftType,
  aircraftClass,
  gradients,
  routeSafeFt,
  markVisit,
}: CruiseLevelControlInput): CruiseLevelControl {
  const { t } = useTranslation();
  const plan = usePlanBuilderStore();
  const { departure, arrival, status, result } = plan;
  const ocean = useOceanCrossing(isOpen);
  const { crossing, natFeed, areTracksKnown } = ocean;
  const suggestion = useLevelSuggestion(ocean, aircraftType, aircraftClass);
  const reroute = (track?: string) => {
    markVisit({ route: 'auto' });
    void plan.autoRoute(joins, track);
  };

  // In this order: a new plan's first level gives way to one that fits its route.
  useNewPlan({
    isOpen,
    joins,
    areProceduresLoading: loading,
    areTracksKnown,
    suggestLevel: suggestion.suggestLevel,
  });
  const handleAircraftChange = useAircraftLevel({
    isOpen,
    aircraftType,
    aircraftClass,
    areTracksKnown,
    suggestion,
    reroute,
  });
  useRouteLevel({ isOpen, safeFt: routeSafeFt, gradients, suggestion });
  const searches = useRouteSearches({ isOpen, joins, natFeed, markVisit, reroute });

  return {
    crossing,
    natFeed,
    cruiseIssue:
      status === 'ready' && result && departure && arrival
        ? cruiseIssue({ ...plan, departure, arrival, result }, t)
        : null,
    selectedTrack: natTrackFromRoute(plan.routeText),
    handleAircraftChange,
    ...searches,
  };
}
