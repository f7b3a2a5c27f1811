/*
 * Turns a short table of airways, each a list of station idents, into fixes and the segments that
 * join them. Every pair of neighbouring stations is filled with evenly spaced waypoints, which are
 * kept by pair so that an upper and a lower airway over the same route use the same ones. Each
 * airway's stations and waypoints then form one line of points, and neighbouring points become a
 * segment.
 */
import { greatCircleNm, greatCirclePoints } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AirwaySegment } from '@common/nav/airway';
import { NavaidTypeCode } from '@common/nav/navaid';
import { type Station, stations } from './stations';

/** A named place that routes are made of: a fix, or a station. */
export interface RoutePoint extends Position {
  id: string;
  region: string;
  type: NavaidTypeCode;
}

interface AirwayDesign {
  name: string;
  stations: string[];
  /**
   * Flight levels, in hundreds of feet: 245 is 24,500 feet.
   */
  levels: [baseFl: number, topFl: number];
  direction?: AirwaySegment['direction'];
}

/**
 * Segments count as high when their airway refers to this very array. An equal pair written out in
 * the table would be taken as low.
 */
const UPPER: AirwayDesign['levels'] = [245, 660];
const LOWER: AirwayDesign['levels'] = [60, 245];

/**
 * The order matters, because waypoints are named when an airway first needs them: a new row at the
 * top would rename the waypoints of later ones.
 */
const AIRWAYS: AirwayDesign[] = [
  { name: 'UL20', stations: ['KLT', 'HVN', 'STD', 'ALM', 'NVK'], levels: UPPER },
  { name: 'UM31', stations: ['HVN', 'SOL', 'LBG', 'RVN'], levels: UPPER },
  { name: 'UN45', stations: ['SOL', 'STD'], levels: UPPER },
  { name: 'UP12', stations: ['LBG', 'ALM'], levels: UPPER },
  { name: 'UT7', stations: ['RVN', 'NVK'], levels: UPPER },
  { name: 'UZ90', stations: ['LBG', 'NVK'], levels: UPPER, direction: 1 },
  { name: 'L20', stations: ['KLT', 'HVN', 'STD', 'ALM', 'NVK'], levels: LOWER },
  { name: 'M31', stations: ['VBY', 'SOL', 'LBG', 'RVN'], levels: LOWER },
  { name: 'N45', stations: ['VBY', 'HVN'], levels: LOWER },
  { name: 'T7', stations: ['RVN', 'NVK'], levels: LOWER },
];

const FIX_SPACING_NM = 32;

/** The airways with the fixes on them. Airways between the same stations share their fixes. */
export function buildAirways(nextName: () => string): {
  fixes: RoutePoint[];
  segments: AirwaySegment[];
} {
  const stretches = new Map<string, RoutePoint[]>();

  function stretch(from: Station, to: Station): RoutePoint[] {
    // The key has a direction. Airways that share a stretch must list its two stations in the same
    // order, or the stretch gets a second set of waypoints under other names.
    const key = `${from.id}-${to.id}`;
    const known = stretches.get(key);
    if (known) return known;
    // A stretch of 100 nautical miles gives 3 steps of about 33. The minimum of 2 keeps a waypoint
    // even on a short stretch, where 40 miles would round to 1 step.
    const steps = Math.max(2, Math.round(greatCircleNm(from, to) / FIX_SPACING_NM));
    const between = greatCirclePoints(from, to, steps).slice(1, -1);
    // The first half takes the region of the start and the rest that of the end. Of three
    // waypoints, the middle one still belongs to the start, as 1 is less than 1.5.
    const points = between.map((position, index) => ({
      ...position,
      id: nextName(),
      region: index < between.length / 2 ? from.region : to.region,
      type: NavaidTypeCode.WAYPOINT,
    }));
    stretches.set(key, points);
    return points;
  }

  const segments = AIRWAYS.flatMap((airway) => {
    const path = airway.stations.map(stationOf);
    const points = path.flatMap((station, index): RoutePoint[] => {
      const next = path[index + 1];
      return next ? [station, ...stretch(station, next)] : [station];
    });
    // Dropping the first point shifts the indexes by one, so the same index in the full list gives
    // the point before. Five points make four segments.
    return points.slice(1).flatMap((to, index) => {
      const from = points[index];
      return from ? [segmentBetween(from, to, airway)] : [];
    });
  });
  return { fixes: [...stretches.values()].flat(), segments };
}

function stationOf(id: string): Station {
  const station = stations.find((known) => known.id === id);
  // Stops the build at a mistyped ident in the table.
  if (!station) throw new Error(`An airway leads to an unknown station: ${id}`);
  return station;
}

function segmentBetween(from: RoutePoint, to: RoutePoint, airway: AirwayDesign): AirwaySegment {
  const [baseFl, topFl] = airway.levels;
  return {
    name: airway.name,
    fromFix: from.id,
    fromRegion: from.region,
    fromNavaidType: from.type,
    toFix: to.id,
    toRegion: to.region,
    toNavaidType: to.type,
    isHigh: airway.levels === UPPER,
    baseFl,
    topFl,
    direction: airway.direction ?? 0,
  };
}
