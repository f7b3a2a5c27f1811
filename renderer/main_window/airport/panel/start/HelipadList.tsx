/*
 * Lists the helipads whose name contains the search text, with their size in feet, and makes the
 * clicked one the start of the next flight. Each pad keeps its position in the full array through
 * the filter, and that position serves as key, selection mark and stored index.
 */
import { useStartActions } from '@app/airport/start/startActions';
import { runwayXPlaneIndex } from '@app/airport/start/xplaneStartIndexes';
import { EmptyState } from '@app/ui/EmptyState';
import { useRowList } from '@app/ui/useRowList';
import type { AirportHelipad } from '@common/airports/airportData';
import { metresToFeet } from '@common/geo/lengths';
import { useTranslation } from 'react-i18next';
import { StartRow } from './StartRow';

interface HelipadListProps {
  helipads: readonly AirportHelipad[];
  search: string;
  selectedIndex: number | null;
}

export function HelipadList({ helipads, search, selectedIndex }: HelipadListProps) {
  const { t } = useTranslation();
  const { selectStart } = useStartActions();
  const list = useRowList();
  // A blank search becomes the empty string, which each name includes, so the whole list shows.
  const query = search.trim() && search.normalize('NFKC').toLowerCase();
  // The entries are paired with their positions before the filter: if only the third pad matches,
  // it still has index 2.
  const found = [...helipads.entries()].filter(([, { name }]) =>
    name.toLowerCase().includes(query),
  );
  if (found.length === 0) {
    return <EmptyState title={t('airportInfo.noHelipadsMatching', { query: search })} />;
  }
  return (
    <ul {...list} className="-mr-1 -ml-2 flex flex-col gap-px outline-none">
      {found.map(([index, { name, latitude, longitude, heading, length, width, startRow }]) => (
        <StartRow
          key={index}
          name={name}
          figure={`${feet(length)}×${feet(width)}`}
          isSelected={index === selectedIndex}
          onSelect={() =>
            selectStart('helipad', {
              name,
              latitude,
              longitude,
              heading,
              index,
              xplaneIndex: runwayXPlaneIndex(startRow),
            })
          }
        />
      ))}
    </ul>
  );
}

/**
 * Rounds to whole feet after the conversion: 20 metres are 65.6 feet and show as 66'.
 */
const feet = (metres: number) => `${Math.round(metresToFeet(metres))}'`;
