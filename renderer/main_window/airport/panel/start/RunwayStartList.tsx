/*
 * Shows the runways that match the search, each as a card with a heading button and one button for
 * each end. The heading only calls showRunway, while an end button stores a start through
 * selectStart. A single number stands for both runway and end, and the card that holds the current
 * start is found again from it. That card also shows the options for how the flight begins there.
 */
import { useStartActions } from '@app/airport/start/startActions';
import { runwayXPlaneIndex } from '@app/airport/start/xplaneStartIndexes';
import type { StartPosition } from '@app/stores/startPosition';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { onFirstClick } from '@app/ui/onFirstClick';
import { formatGrouped } from '@app/units/formatNumber';
import type { AirportRunway } from '@common/airports/airportData';
import { distanceFeet } from '@common/geo/greatCircle';
import { metresToFeet } from '@common/geo/lengths';
import { Check } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { RunwayStartOptions } from './RunwayStartOptions';

interface RunwayStartListProps {
  runways: readonly AirportRunway[];
  search: string;
  start: StartPosition | null;
}

/** The runways: the name shows one on the map, each end is a start. */
export function RunwayStartList({ runways, search, start }: RunwayStartListProps) {
  const { t } = useTranslation();
  const { selectStart, showRunway } = useStartActions();
  // Blank text becomes the empty string, which matches each name and so keeps all the runways.
  const query = search.trim() && search.normalize('NFKC').toLowerCase();
  // One matching end keeps the whole runway, so a search for 27 also shows the opposite end 09.
  // The position is taken before the filter, because the start index below is computed from it.
  const found = [...runways.entries()].filter(([, { ends }]) =>
    ends.some(({ name }) => name.toLowerCase().includes(query)),
  );
  if (found.length === 0) {
    return <EmptyState title={t('airportInfo.noRunwaysMatching', { query: search })} />;
  }
  return (
    <ul className="flex flex-col gap-2">
      {found.map(([place, runway]) => {
        // The dimensions shown come from two sources: the length is the distance between the two
        // ends, the width is a field in metres that is turned into feet.
        const { ends, width, startRow } = runway;
        return (
          <li key={place} className="rounded-md border bg-card">
            <button
              type="button"
              data-row-stop
              className="flex h-8 w-full items-center justify-between rounded-md px-2 hover:bg-accent"
              onClick={() => showRunway(runway)}
            >
              <span className="identifier font-semibold">
                {ends.map(({ name }) => name).join('/')}
              </span>
              <span className="text-xs text-muted-foreground">
                {t('airportInfo.runwayDimensions', {
                  length: formatGrouped(distanceFeet(...ends)),
                  width: Math.round(metresToFeet(width)),
                })}
              </span>
            </button>
            <div className="grid grid-cols-2 gap-1 p-1 pt-0">
              {ends.map(({ name, latitude, longitude }, end) => {
                // Numbers the ends of all runways in one row: the runway at place 3 has the
                // indexes 6 and 7. Halving and rounding down gives the place back, as the options
                // below the buttons rely on, so the two formulas must change together.
                const index = 2 * place + end;
                // With no start chosen this compares with undefined, so no end is marked.
                const isSelected = index === start?.index;
                return (
                  <Button
                    key={index}
                    variant="outline"
                    size="xs"
                    data-row-stop
                    data-selected={isSelected}
                    aria-pressed={isSelected}
                    className="identifier"
                    onClick={onFirstClick(() =>
                      selectStart('runwayEnd', {
                        name,
                        latitude,
                        longitude,
                        index,
                        xplaneIndex: runwayXPlaneIndex(startRow, end),
                      }),
                    )}
                  >
                    {name}
                    {isSelected && <Check />}
                  </Button>
                );
              })}
            </div>
            {start && Math.floor(start.index / 2) === place && <RunwayStartOptions start={start} />}
          </li>
        );
      })}
    </ul>
  );
}
