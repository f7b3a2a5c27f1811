/*
 * Keeps the status of tablet access and of assistant access in the query cache, one entry each,
 * and gives components hooks to read and change them. An entry is filled in three ways: by
 * fetching, by a pushed status, and by the answer to a change request. All three write under the
 * same query key, so every reader sees the latest one.
 */
import { showErrorToast } from '@app/ui/showErrorToast';
import type { AssistantStatus, TabletAccessStatus } from '@common/remote/access';
import {
  type QueryKey,
  queryOptions,
  useMutation,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';

const FRESH_MS = 10_000;
const ASSISTANTS_EVERY_MS = 30_000;

const tabletStatusQuery = queryOptions({
  queryKey: ['remoteAccess', 'status'],
  // Wrapped in a function so that the global API is looked up when fetching, not when the module
  // loads.
  queryFn: () => remoteAccessAPI.getStatus(),
  staleTime: FRESH_MS,
});
const assistantStatusQuery = queryOptions({
  queryKey: ['assistantAccess', 'status'],
  queryFn: () => assistantAPI.getStatus(),
  staleTime: FRESH_MS,
  // Nobody tells when an assistant has been quiet for long enough to leave the list.
  refetchInterval: ASSISTANTS_EVERY_MS,
});

export function useTabletAccessStatus(): TabletAccessStatus | undefined {
  const client = useQueryClient();
  // What onStatusChanged returns is handed to React as the cleanup, so it must be the function
  // that unsubscribes.
  useEffect(
    () =>
      remoteAccessAPI.onStatusChanged((status) =>
        client.setQueryData(tabletStatusQuery.queryKey, status),
      ),
    [client],
  );
  return useQuery(tabletStatusQuery).data;
}

export function useAssistantStatus(): AssistantStatus | undefined {
  const client = useQueryClient();
  useEffect(
    () =>
      assistantAPI.onStatusChanged((status) =>
        client.setQueryData(assistantStatusQuery.queryKey, status),
      ),
    [client],
  );
  return useQuery(assistantStatusQuery).data;
}

/** A change of the tablets' access; the answer is the status from then on. */
export const useTabletRequest = <Argument = void>(
  request: (argument: Argument) => Promise<TabletAccessStatus>,
) => useStatusRequest(tabletStatusQuery.queryKey, request);

export const useAssistantRequest = <Argument = void>(
  request: (argument: Argument) => Promise<AssistantStatus>,
) => useStatusRequest(assistantStatusQuery.queryKey, request);

/**
 * Runs a change and stores the status it answers with, which spares a second fetch. On failure the
 * cache stays untouched, so controls keep showing the last known status, and a toast tells of it.
 */
function useStatusRequest<Argument, Status>(
  queryKey: QueryKey,
  request: (argument: Argument) => Promise<Status>,
) {
  const { t } = useTranslation();
  const client = useQueryClient();
  return useMutation({
    // Alone: what comes after the argument can't travel.
    mutationFn: (argument: Argument) => request(argument),
    onSuccess: (status) => void client.setQueryData(queryKey, status),
    onError: (cause) =>
      void showErrorToast('screen', { action: 'change_access', cause }, t('settings.notChanged')),
  });
}
