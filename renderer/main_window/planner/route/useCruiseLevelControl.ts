import { trackEvent } from '@app/analytics/trackEvent';
import { useOceanicTracks } from '@app/queries/useOceanicTracks';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { showErrorToast } from '@app/ui/showErrorToast';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { LevelBand } from '@common/plan/levelBand';
import type { NatTrackFeed } from '@common/plan/natTracks';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import {
  highestProcedureConstraintFt,
  highestSuggestionFt,
  isEastOf,
  raiseLevelFloor,
  snapUnlessConflict,
  suggestCruiseAltitude,
} from '../cruiseLevels';
import type { PickedAircraft } from '../planBuilderState';
import type { BuilderProcedures } from '../procedures/useBuilderProcedures';
import { serviceCeilingFt } from '../serviceCeilings';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { type CruiseIssue, cruiseIssue } from './cruiseIssue';
import {
  natTrackDirection,
  natTrackFromRoute,
  natTrackLevelChoice,
  natTracksForDirection,
  type TrackDirection,
  trackAllowsLevel,
} from './natTracks';
import { isAutoRouted } from './routeTokens';

export type { CruiseIssue };

interface CruiseLevelControlInput {
  isOpen: boolean;
  procedures: Pick<BuilderProcedures, 'joins' | 'loading'>;
  /** Null while no aircraft is known. */
  aircraftType: string | null;
  aircraftClass: AircraftClass;
  markVisit: MarkVisit;
}

interface LevelSuggestion {
  ft: number;
  aircraftClass: AircraftClass;
  ceilingFt: number | null;
}

export interface CruiseLevelControl {
  /** Which way the plan crosses the North Atlantic; null when it doesn't. */
  crossing: TrackDirection | null;
  natFeed: NatTrackFeed | undefined;
  cruiseIssue: CruiseIssue | null;
  /** The ocean track that the route names. */
  selectedTrack: string | null;
  handleAutoRoute: () => Promise<void>;
  /** Without a track the router chooses. */
  handlePickTrack: (track?: string) => Promise<void>;
  /** Null follows the simulator. */
  handleAircraftChange: (aircraft: PickedAircraft | null) => void;
}

/** Keeps the cruise level sensible, and an automatic route in step with it. */
export function useCruiseLevelControl({
  isOpen,
  procedures: { joins, loading },
  aircraftType,
  aircraftClass,
  markVisit,
}: CruiseLevelControlInput): CruiseLevelControl {
  const { t } = useTranslation();
  const plan = usePlanBuilderStore();
  const { departure, arrival, routeText, cruiseAltitudeFt, result, autoRouting } = plan;
  const { autoRouteNewPlan, maxCruiseAltitudeFt } = useSettingsStore((state) => state.planner);
  const crossing = departure && arrival && natTrackDirection(departure, arrival);
  const natQuery = useOceanicTracks(isOpen && crossing !== null);
  const natFeed = natQuery.data;
  const areTracksKnown = crossing === null || !natQuery.isPending;

  /** The last pair of airports that got its level and its route. */
  const plannedPair = useRef<string | null>(null);
  const levelBefore = useRef(cruiseAltitudeFt);
  /** The level that was last suggested, and for what; any other is the pilot's. */
  const suggestion = useRef<LevelSuggestion | null>(null);
  /** The route no longer fits the aircraft. */
  const isRerouteDue = useRef(false);

  const ceilingFt = serviceCeilingFt(aircraftType);
  const suggestLevel = (distanceNm: number, band?: LevelBand): void => {
    if (!departure || !arrival) return;
    const eastbound = isEastOf(departure, arrival);
    const limits = [maxCruiseAltitudeFt, ceilingFt].filter((limit) => limit !== null);
    const maximumFt = limits.length > 0 ? Math.min(...limits) : null;
    const usual = suggestCruiseAltitude(distanceNm, aircraftClass, eastbound, maximumFt);
    const tracks = crossing ? natTracksForDirection(natFeed, crossing) : [];
    const level = natTrackLevelChoice(usual, tracks, eastbound);
    const fitting = band ? snapUnlessConflict(level, band, eastbound) : level;
    // Airways above what the aircraft reaches are the route's fault, of which the warning tells.
    const ft = fitting > highestSuggestionFt(aircraftClass, maximumFt) ? level : fitting;
    suggestion.current = { ft, aircraftClass, ceilingFt };
    plan.setCruiseAltitude(ft);
  };

  const isNewPlan = isOpen && !loading && routeText === '';
  const planNewPair = useEffectEvent(() => {
    // Whoever plans the same flight anew gets its route anew.
    if (!departure || !arrival) {
      plannedPair.current = null;
      return;
    }
    const pair = `${departure.icao}-${arrival.icao}`;
    if (!isNewPlan || pair === plannedPair.current) return;
    if (cruiseAltitudeFt === null) {
      if (areTracksKnown) suggestLevel(greatCircleNm(departure, arrival));
      return;
    }
    plannedPair.current = pair;
    if (autoRouteNewPlan) void plan.autoRoute(joins);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make the plan ready
  useEffect(planNewPair, [
    isNewPlan,
    departure?.icao,
    arrival?.icao,
    cruiseAltitudeFt,
    areTracksKnown,
  ]);

  const resolved = plan.status === 'ready' ? result : null;
  const fillLevel = useEffectEvent(() => {
    if (!resolved || cruiseAltitudeFt !== null || !areTracksKnown) return;
    // A route that is to be found anew does not bind the aircraft to the airways of the last one.
    const isRouteToCome = isRerouteDue.current && (autoRouting || isAutoRouted(plan));
    const constraintFt = highestProcedureConstraintFt(plan.procedures);
    const band = raiseLevelFloor(resolved.levels, constraintFt);
    suggestLevel(resolved.distanceNm, isRouteToCome ? undefined : band);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make the level due
  useEffect(fillLevel, [resolved, cruiseAltitudeFt, areTracksKnown]);

  const reroute = (track?: string) => {
    markVisit({ route: 'auto' });
    void plan.autoRoute(joins, track);
  };
  const rerouteForAircraft = useEffectEvent(() => {
    if (!isRerouteDue.current || cruiseAltitudeFt === null || autoRouting) return;
    isRerouteDue.current = false;
    if (isAutoRouted(plan)) reroute();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can end the wait
  useEffect(rerouteForAircraft, [cruiseAltitudeFt, autoRouting]);

  const followFlownAircraft = useEffectEvent(() => {
    const last = suggestion.current;
    const isSuggested = last !== null && last.ft === cruiseAltitudeFt;
    // Without the simulator nothing is known that would speak against the level.
    if (!isOpen || aircraftType === null || !isSuggested || plan.savedPath !== null) return;
    if (last.aircraftClass === aircraftClass && last.ceilingFt === ceilingFt) return;
    if (autoRouting || isAutoRouted(plan)) isRerouteDue.current = true;
    plan.setCruiseAltitude(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another aircraft may want another level
  useEffect(followFlownAircraft, [isOpen, aircraftClass, ceilingFt]);

  const followLevel = useEffectEvent(() => {
    const before = levelBefore.current;
    levelBefore.current = cruiseAltitudeFt;
    if (before === null || cruiseAltitudeFt === null || before === cruiseAltitudeFt) return;
    if (isOpen && !autoRouting && isAutoRouted(plan)) {
      reroute(natTrackFromRoute(routeText) ?? undefined);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a level is compared with the one before
  useEffect(followLevel, [cruiseAltitudeFt]);

  const showNoRoute = () =>
    showErrorToast(
      'flight_plan',
      { action: 'auto_route', cause: 'no_route' },
      t('planBuilder.autoRouteFailed'),
    );

  const handleAutoRoute = async () => {
    const success = await plan.autoRoute(joins);
    if (success === null) return;
    trackEvent('flight_plan_auto_routed', { success });
    if (success) markVisit({ route: 'auto' });
    else showNoRoute();
  };

  const handlePickTrack = async (name?: string) => {
    const track = natFeed?.messages
      .flatMap(({ tracks }) => tracks)
      .find((one) => one.name === name);
    const isLevelOff =
      track && cruiseAltitudeFt !== null && !trackAllowsLevel(track, cruiseAltitudeFt);
    if (isLevelOff && departure && arrival) {
      const eastbound = isEastOf(departure, arrival);
      plan.setCruiseAltitude(natTrackLevelChoice(cruiseAltitudeFt, [track], eastbound));
    }
    if ((await plan.autoRoute(joins, name)) === false) showNoRoute();
  };

  const { trackRequest } = plan;
  const takeTrackRequest = useEffectEvent(() => {
    if (!trackRequest) return;
    plan.clearTrackRequest();
    void handlePickTrack(trackRequest.track);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is taken once
  useEffect(takeTrackRequest, [trackRequest]);

  const handleAircraftChange = (aircraft: PickedAircraft | null) => {
    if (autoRouting || isAutoRouted(plan)) isRerouteDue.current = true;
    plan.setPlanAircraft(aircraft);
  };

  return {
    crossing,
    natFeed,
    cruiseIssue:
      resolved && departure && arrival
        ? cruiseIssue({ ...plan, departure, arrival, result: resolved }, t)
        : null,
    selectedTrack: natTrackFromRoute(routeText),
    handleAutoRoute,
    handlePickTrack,
    handleAircraftChange,
  };
}
