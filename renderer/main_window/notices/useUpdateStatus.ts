/*
 * Reads the update status through the query cache, and lets a requested check write its result
 * into the same entry, so readers of that entry redraw without another fetch.
 */
import { queryKeys } from '@app/queries/queryKeys';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

export function useUpdateStatus() {
  return useQuery({
    queryKey: queryKeys.updateStatus,
    queryFn: () => appAPI.getUpdateStatus(),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    refetchOnReconnect: false,
    retry: false,
  });
}

export function useCheckForUpdates() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: () => appAPI.checkForUpdates(),
    onSuccess: (status) => client.setQueryData(queryKeys.updateStatus, status),
  });
}
