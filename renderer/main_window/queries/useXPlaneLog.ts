import { useQuery } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/** X-Plane's own log. It is large, so it is read again only for a new look at it, and soon dropped. */
export const useXPlaneLog = (enabled: boolean) =>
  useQuery({
    queryKey: queryKeys.xplaneLog,
    queryFn: () => xpLogAPI.read(),
    staleTime: 0,
    gcTime: 60_000,
    refetchOnWindowFocus: false,
    enabled,
  });
