import type { AirwaySegment } from '@common/nav/airway';
import type { LevelBand } from '@common/plan/levelBand';
import {
  airwaySegmentsBetween,
  intersectLevelBands,
  isDirectionAllowed,
  levelBandOfSegments,
  OPEN_BAND,
} from './airwayRules';

interface AirwayCheck {
  /** The levels that the airway allows all the way. */
  levels: LevelBand;
  /** What is wrong with flying it so; `levels` are those of the first leg that excludes the cruise. */
  problem: { issue: 'airwayWrongWay' } | { issue: 'airwayLevel'; levels: LevelBand } | null;
}

/** Checks the flight along an airway, from fix to fix. */
export function checkAirwayLevels(
  segments: readonly AirwaySegment[],
  fixes: readonly string[],
  cruiseAltitudeFt: number | null,
): AirwayCheck {
  const check: AirwayCheck = { levels: OPEN_BAND, problem: null };
  for (const [index, to] of fixes.entries()) {
    const from = fixes[index - 1];
    if (from === undefined) continue;
    const joining = airwaySegmentsBetween(segments, from, to);
    const usable = joining.filter((segment) => isDirectionAllowed(segment, from, to));
    if (joining.length > 0 && usable.length === 0) {
      return { ...check, problem: { issue: 'airwayWrongWay' } };
    }
    const levels = levelBandOfSegments(usable);
    check.levels = intersectLevelBands(check.levels, levels);
    if (
      !check.problem &&
      typeof cruiseAltitudeFt === 'number' &&
      !isWithin(levels, cruiseAltitudeFt)
    ) {
      check.problem = { issue: 'airwayLevel', levels };
    }
  }
  return check;
}

const isWithin = ({ minFt, maxFt }: LevelBand, altitudeFt: number) =>
  (minFt === null || altitudeFt >= minFt) && (maxFt === null || altitudeFt <= maxFt);
