import { cn } from '@app/ui/cn';
import { Plane } from 'lucide-react';
import { useAircraftImage } from '../useAircraftImage';

interface AircraftPictureProps {
  /** Of the picture's file. */
  path: string | null;
  className?: string;
  /** Of the symbol that stands in where there is no picture. */
  iconClassName?: string;
  fit?: 'cover' | 'contain';
}

/** Decoration beside the name of an aircraft or a livery. */
export function AircraftPicture({
  path,
  className,
  iconClassName = 'size-5',
  fit = 'contain',
}: AircraftPictureProps) {
  const { data: image, isLoading } = useAircraftImage(path);
  return (
    <span
      className={cn('grid grid-cols-1 grid-rows-1 place-items-center overflow-hidden', className)}
    >
      {image ? (
        <img
          src={image}
          alt=""
          draggable={false}
          className={cn(
            'size-full animate-appear',
            fit === 'cover' ? 'object-cover' : 'object-contain',
          )}
        />
      ) : (
        !isLoading && (
          <Plane
            aria-hidden
            strokeWidth={1}
            className={cn('text-muted-foreground/50', iconClassName)}
          />
        )
      )}
    </span>
  );
}
