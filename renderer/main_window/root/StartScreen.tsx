/*
 * Lays out a centred column over the globe, with the logo and the title above whatever the caller
 * passes in, and the program's version at the foot.
 */
import { useAppVersion } from '@app/queries/useAppFacts';
import { AppLogo } from '@app/ui/AppLogo';
import type { ReactNode } from 'react';
import { OverGlobe } from './OverGlobe';

interface StartScreenProps {
  title: string;
  children: ReactNode;
}

/** What the pilot sees before the map: one quiet column under the program's sign. */
export function StartScreen({ title, children }: StartScreenProps) {
  // Undefined until the query has answered. The line at the foot has a fixed height, so that
  // nothing moves when the version arrives.
  const { data: version } = useAppVersion();
  return (
    <OverGlobe className="flex flex-col">
      <div className="m-auto flex w-full max-w-120 flex-col items-center px-6 pt-6">
        <AppLogo size="xl" className="[@media(max-height:44rem)]:size-18" />
        <h1 className="mt-3 text-3xl font-semibold tracking-tight [@media(max-height:44rem)]:mt-0">
          {title}
        </h1>
        {children}
      </div>
      <p className="h-10 shrink-0 text-center text-xs text-muted-foreground">
        {version && `v${version}`}
      </p>
    </OverGlobe>
  );
}
