import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { TFunction } from 'i18next';
import {
  cruiseLevelVerdict,
  isEastboundRoute,
  type LevelVerdict,
  raiseLevelFloor,
} from '../cruiseLevels';
import type { ResolvedProcedures } from '../planBuilderState';
import { formatFlightLevel } from '../profile/verticalProfile';

export interface CruiseIssue {
  text: string;
  /** Whether a level exists that `adjustCruiseAltitude` can move to. */
  adjustable: boolean;
}

interface PlannedLevel {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  result: RouteResolution;
  procedures: ResolvedProcedures;
  cruiseAltitudeFt: number | null;
}

/** What is wrong with the planned level, in words. */
export function cruiseIssue(
  { departure, arrival, result, procedures, cruiseAltitudeFt }: PlannedLevel,
  t: TFunction,
): CruiseIssue | null {
  const { levels, levelSetters } = result;
  const band = raiseLevelFloor(levels, procedures);
  // A floor that a procedure has raised is no longer the airway's.
  const setters = band.minFt === levels.minFt ? levelSetters : { ceiling: levelSetters.ceiling };
  const eastbound = isEastboundRoute(departure, arrival);
  const verdict = cruiseLevelVerdict(cruiseAltitudeFt, band, setters, eastbound);
  return verdict && { text: verdictText(verdict, t), adjustable: verdict.kind !== 'conflict' };
}

function verdictText(verdict: LevelVerdict, t: TFunction): string {
  switch (verdict.kind) {
    case 'conflict': {
      const { low, high } = verdict;
      const ceiling = formatFlightLevel(verdict.ceilingFt);
      const floor = formatFlightLevel(verdict.floorFt);
      if (!low) return t('planBuilder.cruiseConflictPlain', { floor, ceiling });
      return high
        ? t('planBuilder.cruiseConflict', { low, ceiling, high, floor })
        : t('planBuilder.cruiseConflictProcedure', { low, ceiling, floor });
    }
    case 'aboveCeiling': {
      const { airway } = verdict;
      const level = formatFlightLevel(verdict.ceilingFt);
      return airway
        ? t('planBuilder.cruiseAirwayCeiling', { airway, level })
        : t('planBuilder.cruiseAboveCeiling', { level });
    }
    case 'belowFloor': {
      const { airway } = verdict;
      const level = formatFlightLevel(verdict.floorFt);
      return airway
        ? t('planBuilder.cruiseAirwayFloor', { airway, level })
        : t('planBuilder.cruiseBelowFloor', { level });
    }
    case 'parity':
      return t(verdict.eastbound ? 'planBuilder.cruiseOddLevels' : 'planBuilder.cruiseEvenLevels');
  }
}
