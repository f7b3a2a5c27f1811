import { QueryClient } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

/** The back end answers without the internet too. */
const networkMode = 'always';

/** The window's one cache of what the back end has answered. */
export const queryClient = new QueryClient({
  defaultOptions: {
    mutations: { networkMode },
    queries: {
      networkMode,
      refetchOnWindowFocus: false,
      staleTime: 5 * 60_000,
      gcTime: 30 * 60_000,
      retry: 2,
      retryDelay: (earlierRetries) => Math.min(1000 * 2 ** earlierRetries, 10_000),
    },
  },
});

// The list of airports is put here when it is loaded, and lasts as long as the window.
queryClient.setQueryDefaults(queryKeys.airports, {
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
  structuralSharing: false,
});
