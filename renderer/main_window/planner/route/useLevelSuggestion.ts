import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { LevelBand } from '@common/plan/levelBand';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import {
  fitSuggestion,
  highestSuggestionFt,
  isEastboundRoute,
  lowestSuggestionFt,
  type RouteLevels,
  snapUnlessConflict,
  suggestCruiseAltitude,
} from '../cruiseLevels';
import { serviceCeilingFt } from '../serviceCeilings';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { natTrackLevelChoice, natTracksForDirection } from './natTracks';
import type { OceanCrossing } from './useOceanCrossing';

export interface LevelSuggestion {
  /** Sets the level that suits the distance, and the levels that a known route allows. */
  suggestLevel: (distanceNm: number, band?: LevelBand) => void;
  /** The level was suggested for another aircraft, and is not the pilot's own. */
  isOutdated: () => boolean;
  /** Brings a suggested level to where the finished route can be flown. */
  fitToRoute: (route: RouteLevels) => void;
  /** What the aircraft reaches; null when nobody knows. */
  ceilingFt: number | null;
}

/** The cruise level that suits the aircraft, the direction and the ocean's tracks. */
export function useLevelSuggestion(
  { crossing, natFeed }: OceanCrossing,
  aircraftType: string | null,
  aircraftClass: AircraftClass,
): LevelSuggestion {
  const { departure, arrival, cruiseAltitudeFt, suggestedLevel, setSuggestedLevel } =
    usePlanBuilderStore();
  // A tablet may have changed the level since.
  const suggested = suggestedLevel?.ft === cruiseAltitudeFt ? suggestedLevel : null;
  const maxCruiseAltitudeFt = useSettingsStore((state) => state.planner.maxCruiseAltitudeFt);
  const ceilingFt = serviceCeilingFt(aircraftType);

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
      setSuggestedLevel({ ft, usualFt: ft, isFitted: false, aircraftClass, ceilingFt });
    },
    fitToRoute(route) {
      if (!departure || !arrival || !suggested) return;
      // Lifted over the ground, it stays there while a changed route's ground is looked up.
      if (route.safeFt === null && suggested.ft > suggested.usualFt) return;
      // Always from the same level, so that the same route gives the same one.
      const ft = fitSuggestion(suggested.usualFt, route, {
        lowestFt: lowestSuggestionFt(aircraftClass),
        highestFt,
        eastbound: isEastboundRoute(departure, arrival),
      });
      if (ft !== suggested.ft) setSuggestedLevel({ ...suggested, ft, isFitted: true });
    },
    isOutdated() {
      if (!suggested) return false;
      return suggested.aircraftClass !== aircraftClass || suggested.ceilingFt !== ceilingFt;
    },
  };
}
