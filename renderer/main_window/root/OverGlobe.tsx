import { cn } from '@app/ui/cn';
import type { ComponentProps } from 'react';
import globe from './globe.webp';

/**
 * Fills the area below the title bar with the globe, on which the screens before the map stand. Its
 * land is that of Natural Earth, in a grey that suits both themes.
 */
export function OverGlobe({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      className={cn('size-full overflow-y-auto bg-background bg-center bg-no-repeat', className)}
      style={{ backgroundImage: `url("${globe}")`, backgroundSize: 'max(125vh, 75vw)' }}
      {...props}
    />
  );
}
