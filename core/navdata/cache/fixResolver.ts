import { type Position, toPosition } from '@common/geo/position';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { NavQueries } from './navQueries';

export type FixResolver = (fixId: string, region: string, section: string) => Position | null;

interface FixResolverOptions {
  icao: string;
  airport?: Position | null;
  /** How far from the airport a fix of another region may lie. */
  maxFallbackDistanceNm?: number;
  runwayEnds?: RunwayEnd[];
}

const RUNWAY_FIX = /^RW(\d\d[LCRSTW]?)$/;
const NAVAID_SECTIONS = ['V', 'N', 'D'];

/** Places the fixes of an airport's procedures. */
export function createCifpFixResolver(
  queries: NavQueries,
  { icao, airport, maxFallbackDistanceNm = 500, runwayEnds = [] }: FixResolverOptions,
): FixResolver {
  const runwayEndsByName = new Map(runwayEnds.map((end) => [end.name.toUpperCase(), end]));
  const near = airport ?? undefined;

  const findNavaid = (id: string, region: string) =>
    queries.findNavaidByIdRegion(id, region, near) ??
    (near &&
      queries.getNavaidNearestById(id, near.latitude, near.longitude, maxFallbackDistanceNm));
  const findWaypoint = (id: string, region: string) =>
    queries.findTerminalWaypoint(id, region, icao) ??
    (near && queries.getTerminalWaypointNearestById(id, icao, near, maxFallbackDistanceNm));

  const findRunwayEnd = (name: string) =>
    runwayEndsByName.get(name) ?? runwayEndsByName.get(name.replace(/^0/, ''));

  return (fixId, region, section) => {
    const runway = RUNWAY_FIX.exec(fixId.toUpperCase())?.[1];
    if (runway) return toPosition(findRunwayEnd(runway));
    return toPosition(
      NAVAID_SECTIONS.includes(section)
        ? (findNavaid(fixId, region) ?? findWaypoint(fixId, region))
        : (findWaypoint(fixId, region) ?? findNavaid(fixId, region)),
    );
  };
}
