import { queryKeys } from '@app/queries/queryKeys';
import { useQuery } from '@tanstack/react-query';

/** A picture of an aircraft or a livery as a data address; null where it can't be read. */
export const useAircraftImage = (path: string | null) =>
  useQuery({
    queryKey: queryKeys.aircraftImage(path),
    queryFn: () => (path ? launcherAPI.getAircraftImage(path) : null),
    staleTime: Number.POSITIVE_INFINITY,
    enabled: path !== null,
  });
