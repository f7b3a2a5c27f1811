import { type StartKind, startKind } from '@app/airport/start/startPlace';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportData } from '@common/airports/airportData';
import { useEffect, useRef, useState } from 'react';

/** Gives the list time to show the row that it is to scroll to. */
const SCROLL_DELAY_MS = 50;

/** Which kind of places is listed, and what is searched among them. The list follows the start. */
export function useStartTab(airport: AirportData, kinds: readonly StartKind[]) {
  const tabRef = useRef<HTMLDivElement>(null);
  const [view, setView] = useState({ kind: kinds[0], search: '' });
  // The airport's scenery may have changed, and a start can be older than that.
  const isListed = kinds.some((kind) => kind === view.kind);
  const { kind, search } = isListed ? view : { kind: kinds[0], search: '' };
  const start = useAppStore(({ startPosition }) =>
    startPosition?.airport === airport.id ? startPosition : null,
  );

  useEffect(() => {
    const started = start && startKind(start);
    if (!started) return;
    setView((last) => (last.kind === started ? last : { kind: started, search: '' }));
    const timer = setTimeout(() => {
      const row = tabRef.current?.querySelector('[data-selected="true"]');
      row?.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
    }, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [start]);

  return {
    tabRef,
    kind,
    search,
    /** The one that the list shows, if it does. */
    start: start && startKind(start) === kind ? start : null,
    setKind: (chosen: StartKind) => setView({ kind: chosen, search: '' }),
    setSearch: (text: string) => setView({ kind, search: text }),
  };
}
