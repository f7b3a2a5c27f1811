/*
 * Shows the flights as a virtual listbox that is moved through by keyboard or mouse. The selection
 * lives with the caller: keys and clicks report an id through onSelect, and the new selectedId
 * comes back to mark the row and scroll to it. Focus stays on the list itself, which names the
 * selected row by its element id.
 */
import { ScrollArea } from '@app/ui/ScrollArea';
import { clamp } from '@common/math/clamp';
import type { FlightRow } from '@common/sim/flights';
import { useVirtualizer } from '@tanstack/react-virtual';
import { type KeyboardEvent, useEffect, useId, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { FLIGHT_ROW_HEIGHT, FlightListItem } from './FlightListItem';

const ROWS_BEYOND_VIEW = 8;
const PAGE_ROWS = 8;

/** How far each key moves in the list. */
const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -PAGE_ROWS,
  PageDown: PAGE_ROWS,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

interface FlightListProps {
  flights: readonly FlightRow[];
  selectedId: string | null;
  onSelect: (id: string) => void;
}

/** The flights, newest first. There can be thousands, so only the rows in view are drawn. */
export function FlightList({ flights, selectedId, onSelect }: FlightListProps) {
  const { t } = useTranslation();
  const listId = useId();
  const view = useRef<HTMLDivElement>(null);
  const rows = useVirtualizer({
    count: flights.length,
    getScrollElement: () => view.current,
    // The estimate is exact, since each row is drawn with this very height; 1000 flights make a
    // list 68000 pixels high.
    estimateSize: () => FLIGHT_ROW_HEIGHT,
    // Keyed by flight, so that an entry keeps its identity when flights are added or removed
    // before it.
    getItemKey: (index) => flights[index]?.id ?? index,
    overscan: ROWS_BEYOND_VIEW,
  });
  // It is -1 when nothing is selected or the flight is not in the list.
  const selectedIndex = flights.findIndex(({ id }) => id === selectedId);
  // The rows and aria-activedescendant must use the same id, and the useId prefix keeps it unique
  // in the page.
  const rowId = (index: number) => `${listId}-${index}`;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a list that grows does not scroll back.
  useEffect(() => {
    if (selectedIndex >= 0) rows.scrollToIndex(selectedIndex);
  }, [selectedId]);

  const moveSelection = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    // Other keys keep their usual effect; the ones handled here must not scroll the view as well.
    if (step === undefined) return;
    event.preventDefault();
    // From row 3, PageDown leads to 11, and End to the last row. With no selection ArrowDown gives
    // -1 + 1 = 0, the first row. In an empty list no flight is found and nothing is selected.
    const flight = flights[clamp(selectedIndex + step, 0, flights.length - 1)];
    if (flight) onSelect(flight.id);
  };

  return (
    <ScrollArea
      ref={view}
      role="listbox"
      tabIndex={0}
      aria-label={t('logbook.tabs.flights')}
      aria-activedescendant={selectedIndex < 0 ? undefined : rowId(selectedIndex)}
      className="h-1/2 min-h-34 border-b -outline-offset-2 @min-[46rem]/dialog:h-auto @min-[46rem]/dialog:w-96 @min-[46rem]/dialog:shrink-0 @min-[46rem]/dialog:border-r @min-[46rem]/dialog:border-b-0"
      onKeyDown={moveSelection}
    >
      <div role="presentation" className="relative" style={{ height: rows.getTotalSize() }}>
        {rows.getVirtualItems().map(({ index, start }) => {
          const flight = flights[index];
          return (
            flight && (
              <FlightListItem
                key={flight.id}
                id={rowId(index)}
                flight={flight}
                top={start}
                isSelected={index === selectedIndex}
                onSelect={() => {
                  onSelect(flight.id);
                  // The click may have put the focus on the row's button; the list takes it back
                  // so that the arrow keys go on working.
                  view.current?.focus();
                }}
              />
            )
          );
        })}
      </div>
    </ScrollArea>
  );
}
