import { useDeferredValue, useMemo, useRef, useState } from 'react';
import type { LogIssue, XPlaneLogAnalysis } from './analyzeXPlaneLog';
import {
  allLogLines,
  filterLogEntries,
  groupLogEntries,
  type LogFilter,
  parseXPlaneLogLines,
  searchTextOfLine,
} from './logEntries';

export type LogView = ReturnType<typeof useLogView>;

/** Which of the log's lines are shown. */
export function useLogView(
  text: string,
  { isXPlaneLog, cleanShutdown, crashLine }: XPlaneLogAnalysis,
) {
  const [filter, setFilter] = useState<LogFilter>('errors');
  const [search, setSearch] = useState('');
  const [choice, setOpen] = useState<boolean | null>(null);
  const listRef = useRef<HTMLDivElement>(null);
  // Typing does not wait for a long log.
  const deferredSearch = useDeferredValue(search);

  const entries = useMemo(() => parseXPlaneLogLines(text).entries, [text]);
  const errorCount = useMemo(
    () => entries.filter(({ level }) => level === 'error').length,
    [entries],
  );
  const isWhole = filter === 'all';
  const shown = useMemo(() => (isWhole ? allLogLines(text) : entries), [isWhole, text, entries]);
  const groups = useMemo(
    () => groupLogEntries(filterLogEntries(shown, filter, deferredSearch)),
    [shown, filter, deferredSearch],
  );

  return {
    filter,
    setFilter,
    search,
    setSearch,
    /** Until the pilot says, open where something went wrong. */
    isOpen: choice ?? !(isXPlaneLog && cleanShutdown && crashLine === null),
    setOpen,
    errorCount,
    groups,
    listRef,
    /** Leads to the line that an issue was found in. */
    pick({ line }: LogIssue): void {
      setSearch(searchTextOfLine(line));
      setFilter('all');
      setOpen(true);
      requestAnimationFrame(() =>
        listRef.current?.scrollIntoView({ block: 'start', behavior: 'smooth' }),
      );
    },
  };
}
