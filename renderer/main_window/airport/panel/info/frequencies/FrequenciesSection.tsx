/*
 * Lists the published frequencies merged with the stations that are online, followed by the
 * simulator's own controllers. The rows pass through sorting, merging and, if useCompactList says
 * so, a move of the live ones to the top, before they are cut to what is shown. The info tab store
 * keeps whether the long list is unfolded; which rows are open is local state, shared by both
 * kinds of row.
 */
import type { OnlineStation } from '@app/stores/onlineRecords';
import { Button } from '@app/ui/Button';
import type { AirportFrequency } from '@common/airports/airportData';
import type { AtcController } from '@common/nav/atc';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SectionHeading } from '../SectionHeading';
import { useCompactList } from '../useCompactList';
import { useInfoTabStore } from '../useInfoTabStore';
import { AtcFacilityRow } from './AtcFacilityRow';
import { FrequencyRow } from './FrequencyRow';
import {
  furtherFacilities,
  liveRowsFirst,
  liveRowsSubset,
  mergeFrequencyRows,
  sortFrequencies,
} from './frequencyRows';
import { LiveDot } from './ListRow';

interface FrequenciesSectionProps {
  frequencies: readonly AirportFrequency[];
  stations: readonly OnlineStation[];
  facilities: readonly AtcController[];
  /** The list was there before it was known who is online. */
  isEarly: boolean;
}

const FIRST_ROWS = 5;

/** The radio frequencies and who answers on them. */
export function FrequenciesSection(props: FrequenciesSectionProps) {
  const { frequencies, stations, isEarly } = props;
  const { t } = useTranslation();
  const isWhole = useInfoTabStore((state) => state.showAllFrequencies);
  const toggleChoice = useInfoTabStore((state) => state.toggle);
  const [openRows, setOpenRows] = useState<readonly string[]>([]);

  const merged = mergeFrequencyRows(sortFrequencies(frequencies), stations);
  const live = liveRowsSubset(merged);
  // Cutting the list to live rows makes sense only if there is a live subset, which the second
  // argument tells.
  const { compact, isArranged, toggle } = useCompactList(
    'frequenciesCompact',
    live !== null,
    isEarly,
  );
  const rows = isArranged ? liveRowsFirst(merged) : merged;
  // Needs the finished rows, since facilities are picked with regard to what these already show.
  const facilities = furtherFacilities(props.facilities, rows);
  if (rows.length + facilities.length === 0) return null;

  // The fold at five rows applies only where the compact switch has nothing to cut, so the two
  // ways of shortening never meet. With 8 rows the button offers the 3 that are hidden.
  const hasMore = compact === null && rows.length > FIRST_ROWS;
  // Compact leaves just the rows with a station; when compact is false, the whole list is shown.
  const shown = compact
    ? rows.filter(({ station }) => station)
    : rows.slice(0, hasMore && !isWhole ? FIRST_ROWS : undefined);
  const openable = (id: string) => ({
    isOpen: openRows.includes(id),
    // The id is taken out before it is added again, so it can't be listed twice. Several rows may
    // be open at once.
    onOpenChange: (isOpen: boolean) =>
      setOpenRows((open) => [...open.filter((one) => one !== id), ...(isOpen ? [id] : [])]),
  });
  return (
    <section>
      <SectionHeading
        title={t(compact ? 'airportInfo.activeFrequenciesHeading' : 'airportInfo.frequencies')}
        compact={compact}
        onToggleCompact={toggle}
      >
        {stations.length > 0 && (
          <>
            <LiveDot isLive />
            {stations.length} {t('common.online')}
          </>
        )}
      </SectionHeading>
      <ul className="flex flex-col gap-1">
        {shown.map((row) => (
          <FrequencyRow key={row.id} row={row} {...openable(row.id)} />
        ))}
        {hasMore && (
          <li>
            <Button
              variant="ghost"
              size="xs"
              className="mt-1 w-full"
              onClick={() => toggleChoice('showAllFrequencies')}
            >
              {isWhole
                ? t('common.showLess')
                : `${t('common.showAll')} (${rows.length - FIRST_ROWS})`}
            </Button>
          </li>
        )}
        {!compact &&
          facilities.map((facility) => {
            // Serves as the React key and as the entry in openRows, which also holds the ids of
            // the frequency rows; the prefix marks it as a facility.
            const id = `atc-${facility.facilityId}-${facility.role}-${facility.name}`;
            return <AtcFacilityRow key={id} facility={facility} {...openable(id)} />;
          })}
      </ul>
    </section>
  );
}
