import type { AirwaySegment } from '@common/nav/airway';

type SegmentEnds = Pick<AirwaySegment, 'fromFix' | 'toFix'>;

const MAX_FIXES = 80;

/**
 * The fixes between two fixes of an airway, in the order in which they are flown; null when it does
 * not join them. Directions are not looked at: the pilot is told of a wrong way, not sent round it.
 */
export function expandAirway(
  segments: readonly SegmentEnds[],
  entry: string,
  exit: string,
): string[] | null {
  const neighbours = joinedFixes(segments);
  if (!neighbours.has(entry) || !neighbours.has(exit)) return null;

  // Every fix that was reached, and the one before it.
  const cameFrom = new Map<string, string | null>([[entry, null]]);
  for (const fix of cameFrom.keys()) {
    if (fix === exit) return fixesBetween(cameFrom, exit);
    for (const next of neighbours.get(fix) ?? []) {
      if (!cameFrom.has(next)) cameFrom.set(next, fix);
    }
  }
  return null;
}

/** The fixes at which one airway can be left for another. */
export function findCrossings(
  segments: readonly SegmentEnds[],
  others: readonly SegmentEnds[],
): string[] {
  const ofOther = joinedFixes(others);
  return [...joinedFixes(segments).keys()].filter((fix) => ofOther.has(fix));
}

function joinedFixes(segments: readonly SegmentEnds[]): Map<string, Set<string>> {
  const neighbours = new Map<string, Set<string>>();
  const join = (fix: string, other: string) => {
    const known = neighbours.get(fix);
    if (known) known.add(other);
    else neighbours.set(fix, new Set([other]));
  };
  for (const { fromFix, toFix } of segments) {
    join(fromFix, toFix);
    join(toFix, fromFix);
  }
  return neighbours;
}

function fixesBetween(cameFrom: Map<string, string | null>, exit: string): string[] | null {
  const path: string[] = [];
  for (let fix = cameFrom.get(exit); fix; fix = cameFrom.get(fix)) path.unshift(fix);
  // The first is the entry, and the exit is not among them: both count as one.
  return path.length > MAX_FIXES ? null : path.slice(1);
}
