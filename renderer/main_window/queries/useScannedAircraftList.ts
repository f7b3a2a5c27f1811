import { queryKeys } from '@app/queries/queryKeys';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { queryOptions, useQuery } from '@tanstack/react-query';

/** The aircraft in the simulator's folder, looked through anew each time they are asked for. */
export const scannedAircraftQuery = queryOptions({
  queryKey: queryKeys.launchAircraft,
  queryFn: async (): Promise<ScannedAircraft[]> => {
    const scan = await launcherAPI.scanAircraft();
    if (!scan.success) throw new Error(scan.error);
    return scan.aircraft;
  },
  staleTime: 0,
  retry: false,
});

export const useScannedAircraftList = (enabled = true) =>
  useQuery({ ...scannedAircraftQuery, enabled });
