/*
 * Lists the gates that match the search text and offers each as a start for the next flight. The
 * matches are positions in the full gates array, so courses, X-Plane indexes and the selection
 * stay keyed to that array however short the list gets. The same matches go to the gate search
 * store while a search is on and the list is mounted. A click on a row hands the gate with both
 * indexes to selectStart, and the selected row carries the taxi route panel.
 */
import { useGateSearchStore } from '@app/airport/stands/useGateSearchStore';
import { type StartActions, useStartActions } from '@app/airport/start/startActions';
import { startLocationXPlaneIndexes } from '@app/airport/start/xplaneStartIndexes';
import { EmptyState } from '@app/ui/EmptyState';
import { useRowList } from '@app/ui/useRowList';
import { useUnits } from '@app/units/useUnits';
import type { AirportStartupLocation } from '@common/airports/airportData';
import { memo, useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { gateSearchMatches } from './gateSearch';
import { StartRow } from './StartRow';
import { standBadges } from './standBadges';
import { TaxiRoutePanel } from './TaxiRoutePanel';

interface GateListProps {
  gates: readonly AirportStartupLocation[];
  search: string;
  selectedIndex: number | null;
}

/** The gates and stands. The map marks those that the search finds. */
export function GateList({ gates, search, selectedIndex }: GateListProps) {
  const { t } = useTranslation();
  const { selectStart } = useStartActions();
  const units = useUnits();
  const list = useRowList();
  // Worked out from the full array, not from the matches, so typing in the search box does not
  // change the number a gate gets.
  const xplaneIndexes = useMemo(() => startLocationXPlaneIndexes(gates), [gates]);
  const courses = useMemo(
    () => gates.map((gate) => units.course(gate.heading, gate.latitude, gate.longitude)),
    [gates, units],
  );
  // The badge labels are translated before they are searched, so a gate can be found by the words
  // on its row. That is why t is a dependency: another language needs another search.
  const matches = useMemo(() => {
    const badgeTexts = (gate: AirportStartupLocation) =>
      standBadges(gate).map(({ labelKey }) => t(labelKey));
    return gateSearchMatches(gates, search, badgeTexts);
  }, [gates, search, t]);

  const setMatches = useGateSearchStore((state) => state.setMatches);
  const isSearching = search.trim() !== '';
  // A blank search publishes null and a search without a hit publishes an empty array, so the two
  // stay distinct. The effect has to stand above the early return below, or the empty result would
  // not be published.
  useEffect(() => {
    setMatches(isSearching ? matches : null);
    // Runs before each new publication and on unmount, so the marks do not outlive the list.
    return () => setMatches(null);
  }, [setMatches, isSearching, matches]);

  if (matches.length === 0) {
    return <EmptyState title={t('airportInfo.noMatchingGates', { query: search })} />;
  }
  return (
    <ul {...list} className="-mr-1 -ml-2 flex flex-col gap-px outline-none">
      {matches.map((index) => {
        const gate = gates[index];
        return (
          gate && (
            <GateRow
              key={index}
              gate={gate}
              index={index}
              xplaneIndex={xplaneIndexes[index] ?? index}
              course={courses[index]}
              isSelected={index === selectedIndex}
              onSelect={selectStart}
            />
          )
        );
      })}
    </ul>
  );
}

/**
 * The memo of GateRow compares these one by one. So the row gets its index and the bare
 * selectStart, and builds the click handler itself: a closure made in the list would differ on
 * each render and defeat the memo.
 */
interface GateRowProps {
  gate: AirportStartupLocation;
  index: number;
  xplaneIndex: number;
  course: string | undefined;
  isSelected: boolean;
  onSelect: StartActions['selectStart'];
}

/** Large airports have hundreds: those that stay while the pilot types are not drawn again. */
const GateRow = memo(function GateRow({
  gate,
  index,
  xplaneIndex,
  course,
  isSelected,
  onSelect,
}: GateRowProps) {
  const { t } = useTranslation();
  const { name, latitude, longitude, heading } = gate;
  return (
    <StartRow
      data-testid="gate-row"
      name={name}
      figure={course}
      badges={
        <span className="flex shrink-0 gap-2 text-2xs font-medium">
          {standBadges(gate).map(({ labelKey, color }) => (
            <span key={labelKey} className={color}>
              {t(labelKey)}
            </span>
          ))}
        </span>
      }
      isSelected={isSelected}
      onSelect={() => onSelect('stand', { name, latitude, longitude, heading, index, xplaneIndex })}
    >
      {isSelected && <TaxiRoutePanel />}
    </StartRow>
  );
});
