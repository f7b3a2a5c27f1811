/*
 * Lists the liveries of an aircraft as tiles, with a slider for their size. The width in the
 * launch store sets the columns, the row height and the greatest height of the grid, so moving the
 * slider lays everything out anew. A click on a tile stores the name of its livery, and the
 * selection read back from the store marks the tile.
 */
import {
  LIVERY_THUMB_WIDTH,
  liveryCardHeight,
  liveryGridHeight,
} from '@app/stores/launch/liveryThumbs';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { cn } from '@app/ui/cn';
import { Slider } from '@app/ui/Slider';
import type { AircraftLivery, ScannedAircraft } from '@common/sim/scannedAircraft';
import { Image } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AircraftPicture } from './AircraftPicture';
import { chosenLiveryIndex, liveryPicture, liveryTitle } from './liveries';

/** All liveries, as large as the pilot wants them. */
export function LiveryGrid({ aircraft }: { aircraft: ScannedAircraft }) {
  const { t } = useTranslation();
  const width = useLaunchStore((state) => state.liveryThumbWidth);
  const chosen = useLaunchStore((state) => state.selectedLivery);
  const { setLiveryThumbWidth } = useLaunchStore.getState();
  const { min, max, step } = LIVERY_THUMB_WIDTH;
  // Tiles are compared by position with this one index, so no more than one is marked.
  const chosenIndex = chosenLiveryIndex(aircraft, chosen);
  // Columns are at least as wide as the slider says and share what is left. At a width of 200 and
  // a gap of 12, a space of 640 holds three, as 3 × 200 + 2 × 12 = 624, and the last 16 are
  // divided among them. The min with 100% keeps a tile from being wider than a narrow window. The
  // height stops at 45% of the window, after which the grid scrolls.
  return (
    <>
      <div className="flex h-9 shrink-0 items-center gap-2 px-4">
        <h4 className="section-heading mr-auto">
          {t('launcher.liveries.title')}
          <span className="ml-1.5 font-normal">{aircraft.liveries.length}</span>
        </h4>
        <div
          className="flex w-36 items-center gap-2 text-muted-foreground"
          title={t('launcher.liveries.thumbnailSize')}
        >
          <Image aria-hidden className="size-3 shrink-0" />
          <Slider
            aria-label={t('launcher.liveries.thumbnailSize')}
            min={min}
            max={max}
            step={step}
            value={[width]}
            onValueChange={([chosenWidth]) => setLiveryThumbWidth(chosenWidth ?? width)}
          />
          <Image aria-hidden className="size-4.5 shrink-0" />
        </div>
      </div>
      <div
        className="grid min-h-16 snap-y snap-mandatory gap-3 overflow-y-auto px-4 pt-0.5 pb-3"
        style={{
          gridTemplateColumns: `repeat(auto-fill, minmax(min(100%, ${width}px), 1fr))`,
          gridAutoRows: liveryCardHeight(width),
          maxHeight: `min(${liveryGridHeight(width)}px, 45vh)`,
        }}
      >
        {aircraft.liveries.map((livery, index) => (
          <LiveryTile
            key={livery.name}
            livery={livery}
            picture={liveryPicture(livery, aircraft)}
            isChosen={index === chosenIndex}
          />
        ))}
      </div>
    </>
  );
}

interface LiveryTileProps {
  livery: AircraftLivery;
  /**
   * Null where the livery has no picture to load.
   */
  picture: string | null;
  isChosen: boolean;
}

function LiveryTile({ livery, picture, isChosen }: LiveryTileProps) {
  const { t } = useTranslation();
  // Also the tooltip, since the text below the picture is cut off when the tile is narrow.
  const title = liveryTitle(livery, t);
  return (
    <button
      type="button"
      aria-pressed={isChosen}
      title={title}
      className={cn(
        'flex min-w-0 snap-start flex-col overflow-hidden rounded-md border bg-card transition-colors hover:border-muted-foreground/60',
        isChosen && 'border-primary text-primary hover:border-primary',
      )}
      onClick={() => useLaunchStore.getState().setSelectedLivery(livery.name)}
    >
      <AircraftPicture
        path={picture}
        fit="cover"
        className="min-h-0 w-full flex-1 bg-muted/60"
        iconClassName="size-6"
      />
      <span className="h-7 w-full truncate px-2 text-center text-xs leading-7">{title}</span>
    </button>
  );
}
