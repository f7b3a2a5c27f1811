/*
 * Shows an add-on's picture, which a query loads by the path of its file. While that runs the
 * frame stays empty, so the symbol does not flash up before the picture; it appears when the query
 * ends without an image or the image cannot be drawn.
 */
import { cn } from '@app/ui/cn';
import { Plane } from 'lucide-react';
import { useState } from 'react';
import { useAircraftIcon } from './installedQueries';

interface AddonIconProps {
  /** Of the picture's file. */
  path: string | null;
  /**
   * Sets the size and background of the frame, which the picture then fills.
   */
  className?: string;
}

/** The picture of an aircraft or a livery, or a symbol where there is none. */
export function AddonIcon({ path, className }: AddonIconProps) {
  const { data: image, isLoading } = useAircraftIcon(path);
  // Set when the browser fails to decode the image, which the query cannot notice.
  const [isBroken, setBroken] = useState(false);
  return (
    <span className={cn('grid place-items-center overflow-hidden', className)}>
      {image && !isBroken ? (
        <img
          src={image}
          alt=""
          draggable={false}
          onError={() => setBroken(true)}
          className="size-full animate-appear object-cover"
        />
      ) : (
        !isLoading && (
          <Plane
            aria-hidden
            strokeWidth={1}
            className="size-2/5 max-w-12 text-muted-foreground/50"
          />
        )
      )}
    </span>
  );
}
