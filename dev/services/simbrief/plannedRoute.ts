/*
 * Lays a route between two sample airports along one airway and measures how far each point is
 * from the origin. plannedPoints gives the bare route; navigationLog starts from that and inserts
 * the ends of climb and cruise. Both build new points on each call, so a caller may change what it
 * gets.
 */
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { buildAirways, type RoutePoint } from '../../sampleInstallation/navigation/airways';
import { createFixNames } from '../../sampleInstallation/navigation/fixNames';
import { stations } from '../../sampleInstallation/navigation/stations';
import { sampleAirfield } from '../../simulator/world/places';

export const AIRWAY = 'UL20';
export const CRUISE_FT = 35_000;
/**
 * With the cruise altitude this makes climb and descent 35,000 / 320 = 109.375 NM long each.
 */
export const SLOPE_FT_PER_NM = 320;

export const origin = sampleAirfield('EKZH');
export const destination = sampleAirfield('ESZN');

/** The airway's points between the stations at both airports. */
function airwayPoints(): RoutePoint[] {
  const { fixes, segments } = buildAirways(createFixNames());
  // Where a fix and a station share an id, the station wins, as it comes later.
  const known = new Map([...fixes, ...stations].map((point) => [point.id, point]));
  const ids = segments.filter(({ name }) => name === AIRWAY).map(({ toFix }) => toFix);
  // Runs from HVN through NVK, both included; an id without a known position drops out.
  return ids.slice(ids.indexOf('HVN'), ids.indexOf('NVK') + 1).flatMap((id) => known.get(id) ?? []);
}

export interface PlannedPoint extends Position {
  id: string;
  type: 'apt' | 'vor' | 'wpt' | 'ltlg';
  via: string;
  /** Nautical miles from the origin. */
  flownNm: number;
}

export function plannedPoints(): PlannedPoint[] {
  const points = [
    ...airwayPoints().map(({ id, latitude, longitude }, index) => ({
      id,
      type: id.length === 3 ? ('vor' as const) : ('wpt' as const),
      via: index === 0 ? 'DCT' : AIRWAY,
      latitude,
      longitude,
    })),
    { id: destination.icao, type: 'apt' as const, via: 'DCT', ...destination.position },
  ];
  // Carried from point to point unrounded, beginning at the origin, which is not itself in the
  // list.
  let flownNm = 0;
  let last: Position = origin.position;
  return points.map((point) => {
    flownNm += greatCircleNm(last, point);
    last = point;
    return { ...point, flownNm };
  });
}

/** With the points where the climb ends and the descent begins, as SimBrief has them. */
export function navigationLog(): PlannedPoint[] {
  const points = plannedPoints();
  const slopeNm = CRUISE_FT / SLOPE_FT_PER_NM;
  const turns = [
    { id: 'TOC', flownNm: slopeNm },
    { id: 'TOD', flownNm: lengthNm(points) - slopeNm },
  ];
  // The list has to be in order of distance, and each insertion keeps it so.
  for (const turn of turns) {
    const index = points.findIndex(({ flownNm }) => flownNm > turn.flownNm);
    const [from, to] = [points[index - 1], points[index]];
    // Without a point on both sides there is nothing to interpolate, so a turn before the first
    // point or beyond the last is left out.
    if (!from || !to) continue;
    // From 100 to 140 NM, a turn at 109.375 has a share of about 0.23, applied evenly to latitude
    // and longitude.
    const share = (turn.flownNm - from.flownNm) / (to.flownNm - from.flownNm);
    points.splice(index, 0, {
      ...turn,
      type: 'ltlg',
      via: to.via,
      latitude: from.latitude + share * (to.latitude - from.latitude),
      longitude: from.longitude + share * (to.longitude - from.longitude),
    });
  }
  return points;
}

export const lengthNm = (points: PlannedPoint[]): number => points.at(-1)?.flownNm ?? 0;
