import { formatFixed } from '@app/units/formatNumber';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';

/** As pilots read it. X-Plane names a mere place by its coordinates: "+51.000_+002.000". */
export const waypointName = ({
  id,
  latitude,
  longitude,
}: Pick<FmsPlanWaypoint, 'id' | 'latitude' | 'longitude'>): string =>
  id.includes('_') ? `${formatFixed(latitude, 1)}/${formatFixed(longitude, 1)}` : id;
