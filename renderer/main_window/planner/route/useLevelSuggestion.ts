import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { LevelBand } from '@common/plan/levelBand';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useRef } from 'react';
import {
  highestSuggestionFt,
  isEastboundRoute,
  snapCruiseLevel,
  snapUnlessConflict,
  suggestCruiseAltitude,
} from '../cruiseLevels';
import { serviceCeilingFt } from '../serviceCeilings';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { natTrackLevelChoice, natTracksForDirection } from './natTracks';
import type { OceanCrossing } from './useOceanCrossing';

interface SuggestedLevel {
  ft: number;
  aircraftClass: AircraftClass;
  ceilingFt: number | null;
}

export interface LevelSuggestion {
  /** Sets the level that suits the distance, and the levels that a known route allows. */
  suggestLevel: (distanceNm: number, band?: LevelBand) => void;
  /** The level was suggested for another aircraft, and is not the pilot's own. */
  isOutdated: () => boolean;
  /** Lifts a suggested level to where the whole route clears the ground, if the aircraft gets there. */
  raiseSuggestion: (safeFt: number) => void;
  /** Whether the level has just been lifted so, which is no reason for another route. */
  takeRaise: () => boolean;
  /** What the aircraft reaches; null when nobody knows. */
  ceilingFt: number | null;
}

/** The cruise level that suits the aircraft, the direction and the ocean's tracks. */
export function useLevelSuggestion(
  { crossing, natFeed }: OceanCrossing,
  aircraftType: string | null,
  aircraftClass: AircraftClass,
): LevelSuggestion {
  const { departure, arrival, cruiseAltitudeFt, setCruiseAltitude } = usePlanBuilderStore();
  const maxCruiseAltitudeFt = useSettingsStore((state) => state.planner.maxCruiseAltitudeFt);
  const ceilingFt = serviceCeilingFt(aircraftType);
  const lastSuggestion = useRef<SuggestedLevel | null>(null);
  const raisedToFt = useRef<number | null>(null);

  const limits = [maxCruiseAltitudeFt, ceilingFt].filter((limit) => limit !== null);
  const maximumFt = limits.length > 0 ? Math.min(...limits) : null;
  const highestFt = highestSuggestionFt(aircraftClass, maximumFt);

  return {
    ceilingFt,
    suggestLevel(distanceNm, band) {
      if (!departure || !arrival) return;
      const eastbound = isEastboundRoute(departure, arrival);
      const usual = suggestCruiseAltitude(distanceNm, aircraftClass, eastbound, maximumFt);
      const tracks = crossing ? natTracksForDirection(natFeed, crossing) : [];
      const level = natTrackLevelChoice(usual, tracks, eastbound);
      const fitting = band ? snapUnlessConflict(level, band, eastbound) : level;
      // Airways above what the aircraft reaches are the route's fault, of which the warning tells.
      const ft = fitting > highestFt ? level : fitting;
      lastSuggestion.current = { ft, aircraftClass, ceilingFt };
      setCruiseAltitude(ft);
    },
    raiseSuggestion(safeFt) {
      const last = lastSuggestion.current;
      if (!departure || !arrival || last?.ft !== cruiseAltitudeFt || last.ft >= safeFt) return;
      const aboveGround = { minFt: safeFt, maxFt: null };
      const ft = snapCruiseLevel(safeFt, aboveGround, isEastboundRoute(departure, arrival));
      if (ft > highestFt) return;
      lastSuggestion.current = { ...last, ft };
      raisedToFt.current = ft;
      setCruiseAltitude(ft);
    },
    takeRaise() {
      const isRaised = raisedToFt.current !== null && raisedToFt.current === cruiseAltitudeFt;
      raisedToFt.current = null;
      return isRaised;
    },
    isOutdated() {
      const last = lastSuggestion.current;
      if (last?.ft !== cruiseAltitudeFt) return false;
      return last.aircraftClass !== aircraftClass || last.ceilingFt !== ceilingFt;
    },
  };
}
