import type { RouteEndpoint, RouteResolution } from '@common/plan/routeResolution';
import type { TFunction } from 'i18next';
import {
  cruiseLevelVerdict,
  hasLevelConflict,
  highestProcedureConstraintFt,
  isWithinBand,
  type LevelVerdict,
  matchesLevelParity,
  raiseLevelFloor,
  snapCruiseLevel,
} from '../cruiseLevels';
import { type LevelFacts, type LevelPlan, levelLimits } from '../decisions/levelRules';
import { plannersLevel } from '../decisions/searchMemory';
import { formatFlightLevel } from '../profile/verticalProfile';

export interface CruiseIssue {
  text: string;
  /** The level that would do; null where there is none that the aircraft reaches. */
  adjustedFt: number | null;
}

interface PlannedLevel extends LevelPlan {
  departure: RouteEndpoint;
  arrival: RouteEndpoint;
  result: Pick<RouteResolution, 'levels' | 'levelSetters'>;
}

/** What is wrong with the planned level, in words. */
export function cruiseIssue(
  plan: PlannedLevel,
  facts: LevelFacts,
  t: TFunction,
): CruiseIssue | null {
  const { cruiseAltitudeFt, procedures } = plan;
  const { levels, levelSetters } = plan.result;
  const limits = levelLimits(plan, facts);
  const { neededByPlanFt, neededFt, highestFt, eastbound } = limits;
  // A pilot who goes below the mountains' height knows why.
  const band = raiseLevelFloor(levels, plannersLevel(plan) ? neededFt : neededByPlanFt);
  // A raised floor is no longer the airway's, and need not be a procedure's.
  const isOfProcedure = band.minFt === highestProcedureConstraintFt(procedures);
  const { ceiling } = levelSetters;
  const setters =
    band.minFt === levels.minFt
      ? levelSetters
      : { ceiling: isOfProcedure || !hasLevelConflict(band) ? ceiling : undefined };
  const usualFt = neededFt > highestFt ? limits.liftedFt : highestFt;
  // A pilot who goes higher than is usual knows the aircraft, but there are limits.
  const isReached = (cruiseAltitudeFt ?? 0) <= limits.utmostFt;
  const verdict: LevelVerdict | null = isReached
    ? cruiseLevelVerdict(cruiseAltitudeFt, band, setters, eastbound)
    : { kind: 'aboveCeiling', airway: null, ceilingFt: usualFt };
  if (!verdict || cruiseAltitudeFt === null) return null;

  const reachedFt = isReached ? Math.max(usualFt, cruiseAltitudeFt) : usualFt;
  const allowed = raiseLevelFloor(
    { ...levels, maxFt: Math.min(levels.maxFt ?? reachedFt, reachedFt) },
    neededFt,
  );
  const snappedFt = snapCruiseLevel(cruiseAltitudeFt, allowed, eastbound);
  const isBetter = isWithinBand(snappedFt, allowed) && matchesLevelParity(snappedFt, eastbound);
  // Where no level of the direction will do, one of the other is the best.
  if (verdict.kind === 'parity' && (!isBetter || plannersLevel(plan))) return null;
  return { text: verdictText(verdict, t), adjustedFt: isBetter ? snappedFt : null };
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
