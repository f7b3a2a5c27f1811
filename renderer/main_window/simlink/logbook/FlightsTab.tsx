import { useAppStore } from '@app/stores/useAppStore';
import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import type { FlightRecord } from '@common/sim/flights';
import { BookOpen } from 'lucide-react';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { FlightDetailPanel } from './FlightDetailPanel';
import { FlightList } from './FlightList';
import { LoadFailure } from './LoadFailure';
import { LogbookTotalsBar } from './LogbookTotalsBar';
import { useFlightRows } from './useFlights';

interface FlightsTabProps {
  onEdit: (flight: FlightRecord) => void;
}

/** The flights that were recorded or added by hand. */
export function FlightsTab({ onEdit }: FlightsTabProps) {
  const { t } = useTranslation();
  const selectedId = useAppStore((state) => state.logbook.flightId);
  const select = useAppStore((state) => state.setLogbookFlight);
  // Asked for here: handed down, it would be older than a selection that has just changed.
  const { data: flights, isFetching, isError, refetch } = useFlightRows();

  // An old list may not have the flight yet for which the logbook was opened.
  const isSettled = flights !== undefined && !isFetching;
  const index = flights?.findIndex(({ id }) => id === selectedId) ?? -1;
  // The next flight takes the place of one that is deleted, and the list stays where it is.
  const lastIndex = useRef(0);
  useEffect(() => {
    if (index >= 0) lastIndex.current = index;
    else if (isSettled) select((flights[lastIndex.current] ?? flights.at(-1))?.id ?? null);
  }, [isSettled, flights, index, select]);

  if (isError) return <LoadFailure onRetry={() => void refetch()} />;
  if (!flights) return <Spinner className="m-auto" />;
  if (flights.length === 0) {
    return (
      <EmptyState
        icon={BookOpen}
        className="m-auto"
        title={t('logbook.empty')}
        description={t('logbook.emptyHint')}
      />
    );
  }
  return (
    <>
      <LogbookTotalsBar flights={flights} />
      <div className="min-h-0 flex-1 overflow-y-auto @min-[46rem]/dialog:flex">
        <FlightList flights={flights} selectedId={selectedId} onSelect={select} />
        <FlightDetailPanel flightId={selectedId} onEdit={onEdit} />
      </div>
    </>
  );
}
