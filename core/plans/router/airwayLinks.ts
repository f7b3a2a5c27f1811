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

/** All airways. Equal texts are kept once: there are hundreds of thousands. */
export interface Airways {
  links: AirwayLink[];
  /** The keys of the fixes that they join, each by itself. */
  fixes: ReadonlyMap<string, string>;
}

/** Reads all airways, which takes a while, and again only once the navigation data have changed. */
export function createAirwayReader(source: Pick<RouteDataSource, 'visitAirways'>) {
  let airways: Airways | null = null;
  let airwaysGeneration: number | null = null;

  return (generation: number): Airways => {
    if (!airways || generation !== airwaysGeneration) {
      airways = readAirways(source);
      airwaysGeneration = generation;
    }
    return airways;
  };
}

function readAirways({ visitAirways }: Pick<RouteDataSource, 'visitAirways'>): Airways {
  const links: AirwayLink[] = [];
  const fixes = new Map<string, string>();
  const namesByText = new Map<string, string[]>();

  function keepKey(fix: string, region: string, type: NavaidTypeCode): string {
    const key = fixKey(fix, region, kindOf(type));
    const kept = fixes.get(key) ?? key;
    fixes.set(kept, kept);
    return kept;
  }

  visitAirways((segment) => {
    const { name, isHigh, baseFl, topFl, direction } = segment;
    const names = namesByText.get(name) ?? name.split('-');
    namesByText.set(name, names);
    const from = keepKey(segment.fromFix, segment.fromRegion, segment.fromNavaidType);
    const to = keepKey(segment.toFix, segment.toRegion, segment.toNavaidType);
    links.push({ from, to, names, isHigh, baseFl, topFl, direction });
  });
  return { links, fixes };
}
