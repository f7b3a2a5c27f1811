/*
 * Shares the window's one cache with the components below it and, while mounted, has
 * `followBackEnd` keep that cache current.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { followBackEnd } from './followBackEnd';
import { queryClient } from './queryClient';

export function QueryProvider({ children }: { children: ReactNode }) {
  // The function that `followBackEnd` answers becomes the effect's cleanup, so unmounting ends its
  // subscriptions.
  useEffect(() => followBackEnd(queryClient), []);
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
