/*
 * Gathers the navigation data around a point into one object and caches it under a key made from
 * position and radius. The hook asks through fetchNavDataInRadius, or skips the query when a
 * coordinate is missing.
 */
import type { Airspace } from '@common/nav/airspace';
import type { Navaid } from '@common/nav/navaid';
import type { Waypoint } from '@common/nav/waypoint';
import { keepPreviousData, skipToken, useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/** The navigation data around a point. */
export interface NavData {
  vors: Navaid[];
  ndbs: Navaid[];
  dmes: Navaid[];
  ils: Navaid[];
  gs: Navaid[];
  waypoints: Waypoint[];
  airspaces: Airspace[];
}

export async function fetchNavDataInRadius(
  lat: number,
  lon: number,
  radiusNm: number,
): Promise<NavData> {
  // The calls run side by side, and one rejection fails them all, so a result never lacks a kind.
  // The names must keep the order of the calls.
  const [vors, ndbs, dmes, ils, gs, waypoints, airspaces] = await Promise.all([
    navAPI.getVORsInRadius(lat, lon, radiusNm),
    navAPI.getNDBsInRadius(lat, lon, radiusNm),
    navAPI.getDMEsInRadius(lat, lon, radiusNm),
    navAPI.getILSInRadius(lat, lon, radiusNm),
    navAPI.getGlideSlopesInRadius(lat, lon, radiusNm),
    navAPI.getWaypointsInRadius(lat, lon, radiusNm),
    navAPI.getAirspacesNearPoint(lat, lon, radiusNm),
  ]);
  return { vors, ndbs, dmes, ils, gs, waypoints, airspaces };
}

/** Shows the data of the last position until those of a new one are there. */
export function useNavData(lat: number | null, lon: number | null, radiusNm = 50, enabled = true) {
  // Compared with null because 0 is a valid latitude and longitude.
  const hasPosition = lat !== null && lon !== null;
  return useQuery({
    queryKey: hasPosition ? queryKeys.navData(lat, lon, radiusNm) : queryKeys.noNavData,
    queryFn: hasPosition ? () => fetchNavDataInRadius(lat, lon, radiusNm) : skipToken,
    staleTime: 10 * 60_000,
    gcTime: 60 * 60_000,
    placeholderData: hasPosition ? keepPreviousData : undefined,
    enabled,
  });
}
