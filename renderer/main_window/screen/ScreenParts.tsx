import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { type ComponentType, Suspense } from 'react';

/** Draws the parts of a list, each by itself. The code of one may still be on its way. */
export function ScreenParts({ parts }: { parts: Record<string, ComponentType> }) {
  return Object.entries(parts).map(([name, Part]) => (
    <ErrorBoundary key={name} name={name}>
      <Suspense>
        <Part />
      </Suspense>
    </ErrorBoundary>
  ));
}
