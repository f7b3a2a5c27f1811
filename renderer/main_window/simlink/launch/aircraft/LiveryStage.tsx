/*
 * Shows the selected livery large, with its title, its place in the row and arrows to the
 * neighbours. The selection is read from the launch store and the arrows write the neighbour's
 * name back there, so the picture follows the store whoever changes it.
 */
import { liveryCardHeight } from '@app/stores/launch/liveryThumbs';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { IconButton } from '@app/ui/IconButton';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { ChevronLeft, ChevronRight } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AircraftPicture } from './AircraftPicture';
import { chosenLiveryIndex, liveryPicture, liveryTitle } from './liveries';

/** The large picture of the livery that is chosen. */
export function LiveryStage({ aircraft }: { aircraft: ScannedAircraft }) {
  const { t } = useTranslation();
  const chosen = useLaunchStore((state) => state.selectedLivery);
  // Read only for the smallest height of the stage, which grows with the thumbnails.
  const thumbWidth = useLaunchStore((state) => state.liveryThumbWidth);
  const { liveries } = aircraft;
  const index = chosenLiveryIndex(aircraft, chosen);
  // Undefined for an aircraft without liveries; the picture is then the aircraft's own preview,
  // and the title stays empty.
  const livery = liveries[index];

  const step = (by: number) => {
    // Goes round at both ends. With five liveries, a step back from 0 gives -1, which at() reads
    // as the last; a step on from 4 gives 5 % 5, the first.
    const next = liveries.at((index + by) % liveries.length);
    if (next) useLaunchStore.getState().setSelectedLivery(next.name);
  };
  const arrow =
    'absolute top-1/2 -translate-y-1/2 rounded-full border-border bg-popover/80 text-foreground opacity-70 hover:opacity-100';

  // The picture is keyed by the livery's name, so another livery mounts a new picture instead of
  // changing the old one. The arrows are drawn only from two liveries on.
  return (
    <div
      className="relative mx-4 flex-1 overflow-hidden rounded-md bg-linear-to-b from-muted/70 to-card"
      // Never smaller than the thumbnails below, which make way.
      style={{ minHeight: `max(${liveryCardHeight(thumbWidth)}px, 40%)` }}
    >
      <AircraftPicture
        key={livery?.name}
        path={livery ? liveryPicture(livery, aircraft) : aircraft.previewImage}
        className="absolute inset-0 p-2"
        iconClassName="size-24"
      />
      <p className="absolute top-2 right-2 flex max-w-3/4 gap-1.5 rounded-sm bg-popover/85 px-2 py-0.5 text-xs">
        <span className="truncate font-medium">{livery && liveryTitle(livery, t)}</span>
        <span className="text-muted-foreground">
          {index + 1}/{liveries.length}
        </span>
      </p>
      {liveries.length > 1 && (
        <>
          <IconButton
            label={t('launcher.liveries.previousLivery')}
            className={`${arrow} left-2`}
            onClick={() => step(-1)}
          >
            <ChevronLeft />
          </IconButton>
          <IconButton
            label={t('launcher.liveries.nextLivery')}
            className={`${arrow} right-2`}
            onClick={() => step(1)}
          >
            <ChevronRight />
          </IconButton>
        </>
      )}
    </div>
  );
}
