import type { AirwaySegment } from '@common/nav/airway';
import { NavaidTypeCode } from '@common/nav/navaid';
import type { RouteDataSource } from './routeDataSource';

/** A leg of the airways, with the keys of the fixes that it joins. */
export interface AirwayLink
  extends Pick<AirwaySegment, 'isHigh' | 'baseFl' | 'topFl' | 'direction'> {
  from: string;
  to: string;
  /** All airways that share the leg. */
  names: string[];
}

/**
 * Fixes share their names with others, but within a region, which is a two-letter code, only one
 * NDB, one VOR and one fix can have the same.
 */
export const fixKey = (ident: string, region: string, kind: 'fix' | 'ndb' | 'vor'): string =>
  `${ident}/${region}/${kind}`;

const kindOf = (code: NavaidTypeCode) =>
  code === NavaidTypeCode.WAYPOINT ? 'fix' : code === NavaidTypeCode.NDB ? 'ndb' : 'vor';

/** Reads all airways, which takes a while, and again only once the navigation data have changed. */
export function createAirwayLinks(source: Pick<RouteDataSource, 'selectAllAirways'>) {
  let links: AirwayLink[] = [];
  let linksGeneration: number | null = null;

  return (generation: number): AirwayLink[] => {
    if (generation !== linksGeneration) {
      links = source.selectAllAirways().map(toAirwayLink);
      linksGeneration = generation;
    }
    return links;
  };
}

function toAirwayLink(segment: AirwaySegment): AirwayLink {
  const { isHigh, baseFl, topFl, direction } = segment;
  return {
    from: fixKey(segment.fromFix, segment.fromRegion, kindOf(segment.fromNavaidType)),
    to: fixKey(segment.toFix, segment.toRegion, kindOf(segment.toNavaidType)),
    names: segment.name.split('-'),
    isHigh,
    baseFl,
    topFl,
    direction,
  };
}
