import type { AirwaySegment } from '@common/nav/airway';
import { NavaidTypeCode } from '@common/nav/navaid';
import type { NatTrack } from '@common/plan/natTracks';

/** The region of fixes that exist on a track alone. */
const TRACK_REGION = 'NAT';

/** A track as a one-way airway. */
export function trackSegments({ name, points, levels }: NatTrack): AirwaySegment[] {
  return points.slice(1).flatMap((to, index) => {
    const from = points[index];
    if (!from) return [];
    return {
      name,
      fromFix: from.id,
      fromRegion: TRACK_REGION,
      fromNavaidType: NavaidTypeCode.WAYPOINT,
      toFix: to.id,
      toRegion: TRACK_REGION,
      toNavaidType: NavaidTypeCode.WAYPOINT,
      isHigh: true,
      baseFl: levels.length > 0 ? Math.min(...levels) : 0,
      topFl: levels.length > 0 ? Math.max(...levels) : 0,
      direction: 1,
    };
  });
}
