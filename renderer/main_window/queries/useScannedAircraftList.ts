/*
 * Offers the aircraft scan as shared query options and as a hook that can be switched off. A scan
 * reports its failure as a value; the query function throws it, so that it reaches the query's
 * error state.
 */
import { queryKeys } from '@app/queries/queryKeys';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { t } from 'i18next';

const SCAN_FAILURES = {
  PATH_NOT_CONFIGURED: 'launcher.spawnErrorPathNotConfigured',
  FOLDER_MISSING: 'launcher.spawnErrorMissing',
} as const;

/** The aircraft in the simulator's folder, looked through anew each time they are asked for. */
export const scannedAircraftQuery = queryOptions({
  queryKey: queryKeys.launchAircraft,
  queryFn: async (): Promise<ScannedAircraft[]> => {
    const scan = await launcherAPI.scanAircraft();
    if (scan.success) return scan.aircraft;
    // SCAN_FAILED brings its own text, the other codes are translated here.
    throw new Error(scan.code === 'SCAN_FAILED' ? scan.error : t(SCAN_FAILURES[scan.code]));
  },
  staleTime: 0,
  retry: false,
});

export const useScannedAircraftList = (enabled = true) =>
  useQuery({ ...scannedAircraftQuery, enabled });
