/*
 * Decides at which levels and in which direction airway segments may be flown. Segments give
 * limits as flight levels with 0 for none, while bands are in feet with null for none, and the
 * change between the two happens here. Parallel segments are merged into the widest band, and
 * bands of successive legs can then be intersected.
 */
import type { AirwaySegment } from '@common/nav/airway';
import type { LevelBand } from '@common/plan/levelBand';

const FEET_PER_LEVEL = 100;
export const OPEN_BAND: LevelBand = { minFt: null, maxFt: null };

type SegmentEnds = Pick<AirwaySegment, 'fromFix' | 'toFix'>;
type SegmentLevels = Pick<AirwaySegment, 'baseFl' | 'topFl'>;

const isUnrestricted = ({ baseFl, topFl }: SegmentLevels) => baseFl === 0 && topFl === 0;

/** Both limits are included. */
export function isLevelAllowed(segment: SegmentLevels, flightLevel: number): boolean {
  if (isUnrestricted(segment)) return true;
  return segment.baseFl <= flightLevel && (segment.topFl === 0 || segment.topFl >= flightLevel);
}

export function isDirectionAllowed(
  { fromFix, toFix, direction }: SegmentEnds & Pick<AirwaySegment, 'direction'>,
  flownFrom: string,
  flownTo: string,
): boolean {
  if (direction === 0) return true;
  const isForward = fromFix === flownFrom && toFix === flownTo;
  // Expects the two ends of this very segment: with direction 2, any pair other than the forward
  // one passes.
  return isForward === (direction === 1);
}

/** The segments that join two fixes, whichever end they begin at. */
export function airwaySegmentsBetween<Segment extends SegmentEnds>(
  segments: readonly Segment[],
  fixA: string,
  fixB: string,
): Segment[] {
  return segments.filter(
    ({ fromFix, toFix }) =>
      (fromFix === fixA && toFix === fixB) || (fromFix === fixB && toFix === fixA),
  );
}

/** What at least one of the segments allows. */
export function levelBandOfSegments(segments: readonly SegmentLevels[]): LevelBand {
  // No segments give an open band too, so a leg without data does not narrow the route.
  if (segments.length === 0 || segments.some(isUnrestricted)) return OPEN_BAND;
  const bases = segments.map(({ baseFl }) => baseFl);
  const tops = segments.map(({ topFl }) => topFl);
  return {
    minFt: Math.min(...bases) * FEET_PER_LEVEL,
    maxFt: tops.includes(0) ? null : Math.max(...tops) * FEET_PER_LEVEL,
  };
}

/** What both bands allow; the floor lies above the ceiling when they have nothing in common. */
export function intersectLevelBands(a: LevelBand, b: LevelBand): LevelBand {
  return {
    minFt: tighter(Math.max, a.minFt, b.minFt),
    maxFt: tighter(Math.min, a.maxFt, b.maxFt),
  };
}

function tighter(
  choose: (a: number, b: number) => number,
  a: number | null,
  b: number | null,
): number | null {
  // Null sets no limit, so the other value wins, and two nulls stay null. Math.max or Math.min
  // would read null as 0.
  if (a === null || b === null) return a ?? b;
  return choose(a, b);
}
