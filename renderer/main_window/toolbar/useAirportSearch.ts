/*
 * Holds the state of the airport search box: the typed text, the matches computed from it, whether
 * the list is open and which row is highlighted. Typing opens the list, and picking, clearing,
 * Escape, Tab or a press outside goes through one closing step. That step also reports the search
 * to analytics, once per search. The component has to attach both returned refs, since focus
 * handling and the outside press rely on them.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportSummary } from '@common/airports/airport';
import { isSearchable, searchAirports } from '@common/airports/searchAirports';
import { type KeyboardEvent, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

/** What the search box shows, and how it answers keys and presses. */
export function useAirportSearch() {
  const airports = useAirportList();
  const openAirport = useAppStore((state) => state.requestSelectAirport);
  const boxRef = useRef<HTMLDivElement>(null);
  const inputRef = useRef<HTMLInputElement>(null);
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const [highlighted, setHighlighted] = useState(0);
  // True from the first searchable text until the search ends. It is a ref because nothing drawn
  // depends on it, and it is read and reset at once, so a second call to end reports nothing.
  const isSearching = useRef(false);
  const results = useMemo(() => searchAirports(airports, text), [airports, text]);

  // Safe to call when no search is running: it then just closes the list. A search left without a
  // pick still counts as found if it had matches at that moment.
  const end = (picked: boolean) => {
    setIsOpen(false);
    if (!isSearching.current) return;
    isSearching.current = false;
    trackEvent('search_used', { found: picked || results.length > 0, picked });
  };

  const type = (typed: string) => {
    const isSearch = isSearchable(typed);
    setText(typed);
    setHighlighted(0);
    setIsOpen(isSearch);
    if (isSearch) isSearching.current = true;
  };

  const clear = () => {
    // Focus comes before end, because gaining focus can open the list through handleFocus and the
    // close has to be the last word.
    inputRef.current?.focus();
    end(false);
    setText('');
  };

  const pick = (airport: AirportSummary) => {
    end(true);
    setText('');
    inputRef.current?.blur();
    openAirport(airport.icao);
  };

  const handleKey = (event: KeyboardEvent) => {
    if (!isOpen) return;
    // Undefined for keys other than the two arrows, so those fall through to the Enter branch.
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    const chosen = results[highlighted];
    if (event.key === 'Escape') {
      end(false);
      inputRef.current?.blur();
    } else if (event.key === 'Tab') {
      end(false);
    } else if (step && chosen) {
      event.preventDefault();
      // Adding the length keeps the remainder from going negative: with 5 results, up from row 0
      // gives (0 - 1 + 5) % 5 = 4, the last row.
      setHighlighted((highlighted + step + results.length) % results.length);
    } else if (event.key === 'Enter' && chosen) {
      event.preventDefault();
      pick(chosen);
    }
  };

  // An effect event sees the current results and refs, so the listener below can be attached once
  // and still report the right outcome.
  const endWhenOutside = useEffectEvent(({ target }: PointerEvent) => {
    if (target instanceof Node && !boxRef.current?.contains(target)) end(false);
  });
  useEffect(() => {
    const handlePress = (event: PointerEvent) => endWhenOutside(event);
    // Before the map gets to see the press, which it may keep to itself.
    document.addEventListener('pointerdown', handlePress, true);
    return () => document.removeEventListener('pointerdown', handlePress, true);
  }, []);

  useEffect(() => {
    // Asked for with the computer's keyboard, and a tablet would bring up its own.
    if (appAPI.isRemoteClient) return;
    return appAPI.onFocusSearch(() => {
      inputRef.current?.focus();
      inputRef.current?.select();
    });
  }, []);

  return {
    boxRef,
    inputRef,
    text,
    results,
    isOpen,
    highlighted,
    type,
    clear,
    pick,
    setHighlighted,
    handleKey,
    // Coming back to a text that still has matches shows them again without typing.
    handleFocus: () => setIsOpen(results.length > 0),
  };
}
