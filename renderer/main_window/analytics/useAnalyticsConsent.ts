/*
 * Reads and changes the user's consent through one cached query, which counts as fresh until a
 * change invalidates it.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

const CONSENT_KEY = ['analytics', 'consent'];

/** Whether the user allows usage events, and whether to ask. */
export const useAnalyticsConsent = () =>
  useQuery({
    queryKey: CONSENT_KEY,
    queryFn: () => analyticsAPI.getConsent(),
    staleTime: Number.POSITIVE_INFINITY,
  });

export function useSetAnalyticsConsent() {
  const queries = useQueryClient();
  return useMutation({
    mutationFn: (isGranted: boolean) => analyticsAPI.setConsent(isGranted),
    // Runs after a failure too, so the cache is read again either way. Returning the promise keeps
    // the mutation pending until that is done.
    onSettled: () => queries.invalidateQueries({ queryKey: CONSENT_KEY }),
  });
}
