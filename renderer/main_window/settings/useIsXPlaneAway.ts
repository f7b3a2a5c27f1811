import { findMissingFolder } from '@app/root/findMissingFolder';
import { useQuery } from '@tanstack/react-query';

const LOOK_AGAIN_MS = 5_000;

/** Whether the X-Plane folder in use has gone, as with its drive. Looks only while somebody does. */
export function useIsXPlaneAway(isShown: boolean): boolean {
  const { data: missingFolder } = useQuery({
    queryKey: ['missingFolder'],
    queryFn: findMissingFolder,
    staleTime: 0,
    refetchInterval: LOOK_AGAIN_MS,
    enabled: isShown,
  });
  return Boolean(missingFolder);
}
