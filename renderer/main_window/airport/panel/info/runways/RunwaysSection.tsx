/*
 * Lists an airport's land runways and lets the pilot cut the list to those in use. Localizers and
 * glide slopes come from the navigation data and are grouped by runway end, while the ends in use
 * arrive as a prop. The compact-list hook decides from these whether the list is cut and whether
 * the active runways move up, and the rows follow the same two answers within a runway.
 */
import { useSelectedAirportNavData } from '@app/queries/useSelectedAirportNavData';
import type { AirportData, AirportRunway } from '@common/airports/airportData';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { RunwayEndUse } from '../conditions/activeRunway';
import { SectionHeading } from '../SectionHeading';
import { useCompactList } from '../useCompactList';
import { RunwayItem } from './RunwayItem';
import {
  activeRunwaySubset,
  activeRunwaysFirst,
  ilsByRunwayEnd,
  type RunwayIls,
} from './runwayLists';

interface RunwaysSectionProps {
  airport: AirportData;
  /** The longest first. */
  runways: readonly AirportRunway[];
  endUse: ReadonlyMap<string, RunwayEndUse>;
  /** The list was there before it was known what is in use. */
  isEarly: boolean;
}

/**
 * One shared empty map, so the prop keeps its identity until the navigation data is there.
 */
const NO_ILS: ReadonlyMap<string, RunwayIls[]> = new Map();

/** The land runways, end by end, with their landing aids. */
export function RunwaysSection({ airport, runways, endUse, isEarly }: RunwaysSectionProps) {
  const { t } = useTranslation();
  const { data: navData } = useSelectedAirportNavData();
  const ilsByEnd = useMemo(() => {
    // Without an ICAO code the id stands in twice, which does no harm because the codes are just
    // searched for a match.
    const codes = [airport.id, airport.metadata.icao_code ?? airport.id];
    return navData ? ilsByRunwayEnd(navData, codes) : NO_ILS;
  }, [navData, airport]);

  // Null when no runway is in use or when both ends of every runway are; the hook then reports
  // compact as null and the full list is shown.
  const inUse = activeRunwaySubset(runways, endUse);
  const { compact, isArranged, toggle } = useCompactList('runwaysCompact', inUse !== null, isEarly);
  // The sort is stable, so the longest-first order survives within the active runways and within
  // the rest.
  const all = isArranged ? activeRunwaysFirst(runways, endUse) : runways;
  return (
    <section>
      <SectionHeading
        title={t(compact ? 'airportInfo.activeRunwaysHeading' : 'airportInfo.runwaysHeading')}
        compact={compact}
        onToggleCompact={toggle}
      >
        {t('airportInfo.runwayCountTotal', { count: runways.length })}
      </SectionHeading>
      <ul className="flex flex-col gap-1">
        {((compact && inUse) || all).map((runway) => (
          <RunwayItem
            key={runway.startRow}
            runway={runway}
            ilsByEnd={ilsByEnd}
            endUse={endUse}
            onlyInUse={compact === true}
            inUseFirst={isArranged}
          />
        ))}
      </ul>
    </section>
  );
}
