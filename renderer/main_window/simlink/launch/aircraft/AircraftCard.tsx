/*
 * Draws one aircraft as a row with its picture, names, badges and a star. The row is a button that
 * hands the aircraft to chooseAircraft, while the star toggles the favorite in the launch store by
 * the aircraft's path. Whether it is selected or a favorite comes in as props, so the parent has
 * to pass the new state down before the card shows it.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { Folder, Star } from 'lucide-react';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { AircraftBadges } from './AircraftBadges';
import { AircraftPicture } from './AircraftPicture';
import { makerOf } from './arrangeAircraft';
import { chooseAircraft } from './chooseAircraft';

interface AircraftCardProps {
  /**
   * memo compares props by identity, so a new object for the same aircraft draws the card again.
   */
  aircraft: ScannedAircraft;
  /** Tells it from others of the same name. */
  label: string | undefined;
  isSelected: boolean;
  isFavorite: boolean;
}

/** One aircraft of the list. */
export const AircraftCard = memo(function AircraftCard({
  aircraft,
  label,
  isSelected,
  isFavorite,
}: AircraftCardProps) {
  const { t } = useTranslation();
  // Read without subscribing: the card needs just the action, and changes in the store don't
  // redraw it from here.
  const { toggleFavorite } = useLaunchStore.getState();
  const { name, path, studio, author, manufacturer, version } = aircraft;
  // Blank parts drop out: name "A", studio " " and author "B" give "A, B", the tooltip's first
  // line above the path.
  const makers = [name, studio.trim(), author.trim()].filter(Boolean).join(', ');
  // May hold the same text twice, which the Set below removes: "X", "X" and "1.0" are shown as "X,
  // 1.0".
  const facts = [manufacturer, makerOf(aircraft), version].filter(Boolean);
  // The star sits beside the row's button, not inside it: HTML allows no button within another,
  // and a click on the star must not choose the aircraft too. Both get tabIndex -1, which keeps
  // them out of the Tab order.
  return (
    <div className="relative pb-1">
      <button
        type="button"
        data-row-stop
        tabIndex={-1}
        aria-pressed={isSelected}
        title={`${makers}\n${path}`}
        className="flex w-full items-center gap-2.5 rounded-md p-2 pr-9 text-left -outline-offset-2 transition-colors hover:bg-accent aria-pressed:bg-primary/10"
        onClick={() => chooseAircraft(aircraft)}
      >
        {isSelected && (
          <span className="pointer-events-none absolute inset-0 bottom-1 animate-appear rounded-md inset-ring inset-ring-primary/60 [--appear-scale:1.015]" />
        )}
        <AircraftPicture
          path={aircraft.previewImage}
          className="h-14 w-20 shrink-0 rounded-sm bg-muted/60"
        />
        <span className="flex min-w-0 flex-1 flex-col gap-0.5">
          <span
            className={cn(
              'line-clamp-2 text-sm leading-tight font-semibold',
              isSelected && 'text-primary',
            )}
          >
            {name}
          </span>
          <span className="truncate text-xs text-muted-foreground">
            {[...new Set(facts)].join(', ')}
          </span>
          <span className="flex min-w-0 items-center gap-1">
            <AircraftBadges aircraft={aircraft} />
            {label && (
              <span className="flex min-w-0 items-center gap-1 text-xs text-muted-foreground">
                <Folder aria-hidden className="size-3 shrink-0" />
                <span className="truncate">{label}</span>
              </span>
            )}
          </span>
        </span>
      </button>
      <IconButton
        size="icon-xs"
        label={t(
          isFavorite ? 'airportInfo.actions.removeFavorite' : 'airportInfo.actions.addFavorite',
        )}
        tabIndex={-1}
        className="absolute top-1.5 right-1.5"
        onClick={() => toggleFavorite(path)}
      >
        <Star className={cn(isFavorite && 'fill-current text-warning')} />
      </IconButton>
    </div>
  );
});
