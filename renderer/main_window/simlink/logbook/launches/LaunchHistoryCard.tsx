/*
 * Draws one earlier launch as a row with its picture, aircraft, place, facts and age. A button as
 * large as the row calls onRestore, and two small ones above it copy the flight as JSON and delete
 * the entry. Restoring is left to the parent, while copying and deleting are done here, the latter
 * straight in the launch store.
 */
import { AircraftPicture } from '@app/simlink/launch/aircraft/AircraftPicture';
import {
  DEFAULT_LIVERY,
  type LaunchHistoryEntry,
  useLaunchStore,
} from '@app/stores/launch/useLaunchStore';
import { formatRelativeTime } from '@app/time/formatRelativeTime';
import { Badge } from '@app/ui/Badge';
import { copyText } from '@app/ui/copyText';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { useUnits } from '@app/units/useUnits';
import { Copy, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { LaunchFacts } from './LaunchFacts';

interface LaunchHistoryCardProps {
  entry: LaunchHistoryEntry;
  /**
   * Left to the parent because it takes the list of installed aircraft, which the card does not
   * have.
   */
  onRestore: () => void;
}

export function LaunchHistoryCard({ entry, onRestore }: LaunchHistoryCardProps) {
  const { t, i18n } = useTranslation();
  const { aircraftName, aircraftICAO, livery } = entry;
  const copy = () => {
    // Takes flightInit alone, not the whole entry with its names and picture path, and indents it
    // by two spaces to be readable.
    const flight = JSON.stringify(entry.flightInit, null, 2);
    return copyText(flight, 'logbook', t('launcher.logbook.copyJsonToast'));
  };
  // Being relative, the article is the box that the absolute restore button fills. The small
  // buttons come later and are relative too, so they lie above it and get their own clicks. They
  // are siblings because HTML allows no button within a button.
  return (
    <article className="relative flex items-center gap-4 border-b py-2 pr-2 pl-4 hover:bg-accent/60">
      {/* Under the other buttons, but as large as all. */}
      <button
        type="button"
        aria-label={t('common.labelled', {
          label: t('launcher.logbook.restore'),
          value: aircraftName,
        })}
        className="absolute inset-0 -outline-offset-2"
        onClick={onRestore}
      />
      <AircraftPicture
        path={entry.previewImagePath}
        className="h-14 w-24 shrink-0 rounded-md @max-[36rem]/dialog:hidden"
      />
      <div className="min-w-0 flex-1">
        <div className="flex items-center gap-2">
          <span className="truncate text-sm font-semibold">{aircraftName}</span>
          {aircraftICAO && (
            <Badge variant="secondary" className="identifier">
              {aircraftICAO}
            </Badge>
          )}
          {livery !== DEFAULT_LIVERY && (
            <span className="truncate text-xs text-muted-foreground">{livery}</span>
          )}
        </div>
        <LaunchPlace entry={entry} />
        <LaunchFacts entry={entry} />
      </div>
      <span className="shrink-0 text-xs text-muted-foreground">
        {formatRelativeTime(entry.launchedAt, i18n.language)}
      </span>
      <div className="relative flex shrink-0">
        <IconButton
          size="icon-xs"
          label={t('launcher.logbook.copyJson')}
          onClick={() => void copy()}
        >
          <Copy />
        </IconButton>
        <IconButton
          size="icon-xs"
          label={t('common.delete')}
          // The next launch moves up under the pointer.
          onClick={onFirstClick(() => useLaunchStore.getState().removeLogbookEntry(entry.id))}
        >
          <Trash2 />
        </IconButton>
      </div>
    </article>
  );
}

function LaunchPlace({ entry }: { entry: LaunchHistoryEntry }) {
  // Stands before the early return although one branch alone uses it, since hooks must run in the
  // same order at each render.
  const units = useUnits();
  const { positionType, positionName, airportICAO, airportName, startPosition } = entry;
  // A custom start is told by its coordinates, and the others by the airport and the place there.
  if (positionType === 'custom') {
    const { latitude, longitude } = startPosition;
    return <p className="truncate text-xs">{units.coordinates(latitude, longitude)}</p>;
  }
  // Empty parts are dropped so that no dot stands alone: Viborg with runway 09 gives "Viborg · RWY
  // 09", and without an airport name just "RWY 09". Names of places that are no runway stay as
  // they are.
  return (
    <p className="truncate text-xs">
      <span className="identifier font-semibold">{airportICAO}</span>{' '}
      {[airportName, positionType === 'runway' ? `RWY ${positionName}` : positionName]
        .filter(Boolean)
        .join(' · ')}
    </p>
  );
}
