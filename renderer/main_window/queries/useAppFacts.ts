/*
 * Offers components the facts that the back end knows about the program, its paths and the X-Plane
 * installations, each as a query hook with its own key. Components that use the same hook share
 * one cached answer. Facts marked `NEVER_STALE` don't age, so a change has to be announced by
 * invalidating their keys, as `markInstallationsStale` does; the two status queries follow the
 * client's default `staleTime` instead.
 */
import { useQuery } from '@tanstack/react-query';
import { queryClient } from './queryClient';
import { queryKeys } from './queryKeys';

/**
 * This rules out new requests because of age alone. An invalidated entry is still asked for again,
 * and so is one dropped after its `gcTime` without a user.
 */
const NEVER_STALE = { staleTime: Number.POSITIVE_INFINITY };

export const useAppVersion = () =>
  useQuery({
    queryKey: queryKeys.version,
    queryFn: () => appAPI.getVersion(),
    ...NEVER_STALE,
  });

/**
 * With `enabled` false nothing is requested, so a caller can wait until the text is wanted. Once
 * loaded, it stays for the life of the cache.
 */
export const useThirdPartyNotices = (enabled = true) =>
  useQuery({
    queryKey: queryKeys.thirdPartyNotices,
    queryFn: () => appAPI.getThirdPartyNotices(),
    ...NEVER_STALE,
    gcTime: Number.POSITIVE_INFINITY,
    enabled,
  });

export const useXPlanePath = () =>
  useQuery({
    queryKey: queryKeys.xplanePath,
    queryFn: () => xplaneAPI.getPath(),
    ...NEVER_STALE,
  });

export const useInstallations = () =>
  useQuery({
    queryKey: queryKeys.installations,
    queryFn: () => xplaneAPI.getInstallations(),
    ...NEVER_STALE,
  });

export const useActiveInstallation = () =>
  useQuery({
    queryKey: queryKeys.activeInstallation,
    queryFn: () => xplaneAPI.getActiveInstallation(),
    ...NEVER_STALE,
  });

/** The title bar and others name what the pilot has just chosen. */
export function markInstallationsStale(): void {
  const { xplanePath, installations, activeInstallation } = queryKeys;
  for (const queryKey of [xplanePath, installations, activeInstallation]) {
    // Queries in use are fetched again at once, the others when a component next uses them. Nobody
    // waits for the result here.
    void queryClient.invalidateQueries({ queryKey });
  }
}

export const useLoadingStatus = () =>
  useQuery({ queryKey: queryKeys.loadingStatus, queryFn: () => appAPI.getLoadingStatus() });

/** Counts the records too that the back end reads only when asked; they take a moment. */
export const useWholeDataStatus = () =>
  useQuery({
    queryKey: [...queryKeys.loadingStatus, 'whole'],
    queryFn: () => navAPI.getStatus(),
  });

export const useLogPath = () =>
  useQuery({ queryKey: queryKeys.logPath, queryFn: () => appAPI.getLogPath(), ...NEVER_STALE });

export const useConfigPath = () =>
  useQuery({
    queryKey: queryKeys.configPath,
    queryFn: () => appAPI.getConfigPath(),
    ...NEVER_STALE,
  });

export const useCliFlags = () =>
  useQuery({ queryKey: queryKeys.cliFlags, queryFn: () => appAPI.getCliFlags(), ...NEVER_STALE });
