import type { AirportStartupLocation } from '@app/airport/model/airportData';
import { useGateSearchStore } from '@app/airport/stands/useGateSearchStore';
import { startLocationXPlaneIndexes } from '@app/airport/start/xplaneStartIndexes';
import { EmptyState } from '@app/ui/EmptyState';
import { useUnits } from '@app/units/useUnits';
import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { AirportTabProps } from '../airportTab';
import { gateSearchMatches } from './gateSearch';
import { StartRow } from './StartRow';
import { standBadges } from './standBadges';
import { TaxiRoutePanel } from './TaxiRoutePanel';

interface GateListProps {
  gates: readonly AirportStartupLocation[];
  search: string;
  selectedIndex: number | null;
  onSelect: AirportTabProps['onSelectGate'];
}

/** The gates and stands. The map marks those that the search finds. */
export function GateList({ gates, search, selectedIndex, onSelect }: GateListProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const xplaneIndexes = useMemo(() => startLocationXPlaneIndexes(gates), [gates]);
  const courses = useMemo(
    () => gates.map((gate) => units.course(gate.heading, gate.latitude, gate.longitude)),
    [gates, units],
  );
  const matches = useMemo(() => {
    const badgeTexts = (gate: AirportStartupLocation) =>
      standBadges(gate).map(({ labelKey }) => t(labelKey));
    return gateSearchMatches(gates, search, badgeTexts);
  }, [gates, search, t]);

  const setMatches = useGateSearchStore((state) => state.setMatches);
  const isSearching = search.trim() !== '';
  useEffect(() => {
    setMatches(isSearching ? matches : null);
    return () => setMatches(null);
  }, [setMatches, isSearching, matches]);

  if (matches.length === 0) {
    return <EmptyState title={t('airportInfo.noMatchingGates', { query: search })} />;
  }
  return (
    <ul className="flex flex-col gap-px">
      {matches.map((index) => {
        const gate = gates[index];
        if (!gate) return null;
        const { name, latitude, longitude, heading } = gate;
        const xplaneIndex = xplaneIndexes[index] ?? index;
        const isSelected = index === selectedIndex;
        return (
          <StartRow
            key={index}
            data-testid="gate-row"
            name={name}
            figure={courses[index]}
            badges={<StandBadges gate={gate} />}
            isSelected={isSelected}
            onSelect={() => onSelect({ name, latitude, longitude, heading, index, xplaneIndex })}
          >
            {isSelected && <TaxiRoutePanel />}
          </StartRow>
        );
      })}
    </ul>
  );
}

function StandBadges({ gate }: { gate: AirportStartupLocation }) {
  const { t } = useTranslation();
  return (
    <span className="flex gap-2 text-2xs font-medium">
      {standBadges(gate).map(({ labelKey, color }) => (
        <span key={labelKey} className={color}>
          {t(labelKey)}
        </span>
      ))}
    </span>
  );
}
