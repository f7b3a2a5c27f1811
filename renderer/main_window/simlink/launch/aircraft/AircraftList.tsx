/*
 * Shows the installed aircraft as a searchable list that can be led by keys. The scan comes in as
 * a prop and the filters from the launch store; arrangeAircraft turns both into the rows to show,
 * and the same rows feed the count, the Enter key and the virtual list. Rows out of view do not
 * exist in the document, so moving the focus far away takes two steps: scroll first, then focus
 * once the row is drawn. Loading, failure and an empty result each replace the rows with something
 * else.
 */
import type { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { moveRowFocus } from '@app/ui/moveRowFocus';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Skeleton } from '@app/ui/Skeleton';
import { useRowList } from '@app/ui/useRowList';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { errorText } from '@common/text/errors';
import { useVirtualizer } from '@tanstack/react-virtual';
import { Search, Star } from 'lucide-react';
import { type KeyboardEvent, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useShallow } from 'zustand/react/shallow';
import { AircraftCard } from './AircraftCard';
import { AircraftFilters } from './AircraftFilters';
import { AIRCRAFT_SEARCH_ID, focusAircraftSearch } from './aircraftSearch';
import { arrangeAircraft, disambiguateAircraftNames } from './arrangeAircraft';
import { chooseAircraft } from './chooseAircraft';
import { rowAfterKey } from './rowAfterKey';

/**
 * In pixels. It is the estimate for a row that has not been measured yet, and also the measure of
 * how many rows a page key passes.
 */
const ROW_HEIGHT = 84;
const ROWS_BEYOND_VIEW = 8;
const LOADING_ROWS = [1, 2, 3, 4, 5, 6];
/**
 * One shared array, because a new empty one on each render would count as a change and make every
 * memo that depends on the aircraft run again.
 */
const NO_AIRCRAFT: ScannedAircraft[] = [];
/**
 * Merged into the launch store by the button of the empty state. The favourites themselves are not
 * in here, so showing all aircraft does not forget them.
 */
const NO_FILTERS = {
  searchQuery: '',
  filterAircraftType: 'all',
  filterEngineType: 'all',
  filterCategory: 'all',
  filterManufacturer: 'all',
  showFavoritesOnly: false,
} as const;

/**
 * Only these four fields of the query are needed, so the caller may hand over the query result
 * itself.
 */
type AircraftScan = Pick<
  ReturnType<typeof useScannedAircraftList>,
  'data' | 'isPending' | 'error' | 'refetch'
>;

/** Finds an aircraft among all that are installed. */
export function AircraftList({ scan }: { scan: AircraftScan }) {
  const { t } = useTranslation();
  const { data, isPending, error, refetch } = scan;
  // What was found before may be out of reach now.
  const aircraft = error || !data ? NO_AIRCRAFT : data;
  // The selector builds a new object each time. The shallow comparison keeps the old one while its
  // fields are equal; without it the store would seem changed at every read, and the memo below
  // would never hold.
  const filters = useLaunchStore(
    useShallow((state) => ({
      searchQuery: state.searchQuery,
      filterAircraftType: state.filterAircraftType,
      filterEngineType: state.filterEngineType,
      filterCategory: state.filterCategory,
      filterManufacturer: state.filterManufacturer,
      showFavoritesOnly: state.showFavoritesOnly,
    })),
  );
  const { searchQuery, showFavoritesOnly } = filters;
  // The box has the focus from the beginning: Enter chooses only for who has looked for something.
  const hasSearched = useRef(false);
  useEffect(() => {
    // On a tablet the keyboard would cover half the list.
    if (!appAPI.isRemoteClient) focusAircraftSearch();
  }, []);
  const { setSearchQuery, setShowFavoritesOnly } = useLaunchStore.getState();
  const favorites = useLaunchStore((state) => state.favorites);
  // While the pointer is on the list, a new favourite stays where it is: no row moves under it.
  const [heldFavorites, setHeldFavorites] = useState<string[] | null>(null);
  // Null means that nothing is held. If the pilot stars the 30th row, the list is still arranged
  // by the favourites from when the pointer came in; once it leaves, the row moves up to the other
  // favourites.
  const arrangedBy = heldFavorites ?? favorites;
  const shown = useMemo(
    () => arrangeAircraft(aircraft, { ...filters, favorites: arrangedBy }),
    [aircraft, filters, arrangedBy],
  );

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the arrow keys go on from the search box.
    <div className="flex min-h-0 flex-1 flex-col" onKeyDown={moveRowFocus}>
      <div className="flex flex-col gap-1.5 p-3 pb-2">
        <h3 className="section-heading">{t('launcher.aircraft.title')}</h3>
        <div className="flex gap-1.5">
          <Input
            size="sm"
            className="min-w-0"
            data-row-stop
            id={AIRCRAFT_SEARCH_ID}
            startIcon={<Search aria-hidden />}
            placeholder={t('launcher.aircraft.search')}
            aria-label={t('launcher.aircraft.search')}
            value={searchQuery}
            onChange={(event) => {
              // A ref is enough, as nothing drawn depends on it. A query that is still in the
              // store from earlier does not count until something is typed here, and emptying the
              // box takes the permission back.
              hasSearched.current = event.target.value !== '';
              setSearchQuery(event.target.value);
            }}
            onFocus={(event) => event.target.select()}
            onKeyDown={(event) => {
              // The rows are already sorted by how well they fit, so the first one is the best
              // match. With no rows Enter does nothing.
              const [first] = shown;
              if (event.key === 'Enter' && hasSearched.current && first) chooseAircraft(first);
            }}
          />
          <IconButton
            label={t(
              showFavoritesOnly
                ? 'launcher.aircraft.showAll'
                : 'launcher.aircraft.showFavoritesOnly',
            )}
            aria-pressed={showFavoritesOnly}
            variant="outline"
            onClick={() => setShowFavoritesOnly(!showFavoritesOnly)}
          >
            <Star className={showFavoritesOnly ? 'fill-current' : undefined} />
          </IconButton>
        </div>
        <AircraftFilters aircraft={aircraft} />
        <p className="text-xs text-muted-foreground" aria-live="polite">
          {isPending && t('common.loading')}
          {data &&
            !error &&
            [
              t('launcher.aircraft.count', { count: shown.length }),
              showFavoritesOnly && t('launcher.aircraft.favorites', { count: favorites.length }),
            ]
              .filter(Boolean)
              .join(t('common.comma'))}
        </p>
      </div>
      {isPending ? (
        <LoadingRows />
      ) : shown.length > 0 ? (
        <AircraftRows
          all={aircraft}
          shown={shown}
          onPointerEnter={() => setHeldFavorites(favorites)}
          onPointerLeave={() => setHeldFavorites(null)}
        />
      ) : (
        <EmptyState
          title={t(
            showFavoritesOnly && !error
              ? 'launcher.aircraft.noFavorites'
              : 'launcher.aircraft.noAircraft',
          )}
          description={error && errorText(error)}
          action={
            error ? (
              <Button size="sm" variant="secondary" onClick={() => void refetch()}>
                {t('common.retry')}
              </Button>
            ) : (
              aircraft.length > 0 && (
                <Button
                  size="sm"
                  variant="secondary"
                  onClick={() => useLaunchStore.setState(NO_FILTERS)}
                >
                  {t('common.showAll')}
                </Button>
              )
            )
          }
        />
      )}
    </div>
  );
}

function LoadingRows() {
  return (
    <div className="flex flex-col gap-4 overflow-hidden px-4 py-2" role="status">
      {LOADING_ROWS.map((row) => (
        <div key={row} className="flex items-center gap-2.5">
          <Skeleton className="h-14 w-20" />
          <div className="flex flex-1 flex-col gap-2">
            <Skeleton className="w-2/3" />
            <Skeleton className="h-3 w-1/2" />
          </div>
        </div>
      ))}
    </div>
  );
}

interface AircraftRowsProps {
  /**
   * Needed beside the shown rows for the labels: whether a name is shared is decided among all
   * aircraft, so a label does not vanish when a filter hides its namesake.
   */
  all: readonly ScannedAircraft[];
  shown: readonly ScannedAircraft[];
  onPointerEnter: () => void;
  onPointerLeave: () => void;
}

/** Draws those in view alone: there can be hundreds, each with a picture. */
function AircraftRows({ all, shown, ...pointer }: AircraftRowsProps) {
  const selectedPath = useLaunchStore((state) => state.selectedAircraftPath);
  const favorites = useLaunchStore((state) => state.favorites);
  const labels = useMemo(() => disambiguateAircraftNames(all), [all]);
  const view = useRef<HTMLDivElement>(null);
  const list = useRowList();
  // Only the rows in view and a few beyond get an element. Each starts with the estimated height
  // and is then measured through its ref.
  const rows = useVirtualizer({
    count: shown.length,
    getScrollElement: () => view.current,
    estimateSize: () => ROW_HEIGHT,
    overscan: ROWS_BEYOND_VIEW,
    // The path stays with an aircraft when filters reorder the rows, so its measured height and
    // its element go along. The index serves only where there is no such row.
    getItemKey: (index) => shown[index]?.path ?? index,
  });

  /** The row that the keys lead to, until it is drawn. */
  const awaited = useRef<number | null>(null);
  // Works from the row in which the key was pressed; outside a row, or for a key that rowAfterKey
  // does not handle, the target is null and the event goes on untouched. For the others the
  // browser's own scrolling is prevented. The target has to be noted before focusAwaited is
  // called, since that reads it.
  const focusRow = (event: KeyboardEvent<HTMLElement>) => {
    const row = (event.target as HTMLElement).closest<HTMLElement>('[data-index]');
    const target =
      row && rowAfterKey(event.key, Number(row.dataset.index), shown.length, pageRows());
    if (target === null) return;
    event.preventDefault();
    awaited.current = target;
    rows.scrollToIndex(target);
    focusAwaited();
  };
  // Whole rows that fit in the view: at a height of 600 it is 600 / 84, rounded down to 7. Before
  // the view exists it is 0.
  const pageRows = () => Math.floor((view.current?.clientHeight ?? 0) / ROW_HEIGHT);
  // Tries to focus the noted row. If it is not drawn yet, the note stays for the next attempt; if
  // it is, the note is cleared so that later renders do not pull the focus back. Scrolling is left
  // to the virtualizer.
  const focusAwaited = () => {
    const card = view.current?.querySelector<HTMLElement>(
      `[data-index="${awaited.current}"] [data-row-stop]`,
    );
    if (!card) return;
    awaited.current = null;
    card.focus({ preventScroll: true });
  };
  // Without a dependency list on purpose: it runs after every render, and one of those is the
  // render in which scrolling brings the awaited row into the document.
  useEffect(focusAwaited);

  // An effect event sees the latest rows without being a dependency, so the list scrolls when the
  // selection changes and not whenever a filter changes the rows.
  const showSelected = useEffectEvent((path: string | null) => {
    // Under the hands of whoever chooses in the list, it stays.
    if (view.current?.contains(document.activeElement)) return;
    // A selected aircraft that the filters hide gives -1, and the list stays where it is.
    const index = shown.findIndex((aircraft) => aircraft.path === path);
    if (index >= 0) rows.scrollToIndex(index, { align: 'center' });
  });
  // A plan, a link or a filter may choose another one after the list is there.
  useEffect(() => showSelected(selectedPath), [selectedPath]);

  return (
    <ScrollArea
      ref={view}
      className="flex-1 px-2 outline-none"
      onKeyDown={focusRow}
      {...list}
      {...pointer}
    >
      <div className="relative" style={{ height: rows.getTotalSize() }}>
        {rows.getVirtualItems().map(({ key, index, start }) => {
          const aircraft = shown[index];
          return (
            aircraft && (
              <div
                key={key}
                ref={rows.measureElement}
                data-index={index}
                className="absolute inset-x-0 top-0"
                style={{ translate: `0 ${start}px` }}
              >
                <AircraftCard
                  aircraft={aircraft}
                  label={labels.get(aircraft.path)}
                  isSelected={aircraft.path === selectedPath}
                  isFavorite={favorites.includes(aircraft.path)}
                />
              </div>
            )
          );
        })}
      </div>
    </ScrollArea>
  );
}
