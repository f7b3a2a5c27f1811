/*
 * Keeps the state of a browser for the tables of the cache and reads their rows through
 * `debugAPI`. Choosing a table, turning a page and filtering a column all end in `load`, which
 * puts the answer into the result or the error; filtering gets there by way of a timer. The table
 * and the filters change before `load` runs, the offset only inside it, once an answer has come.
 */
import type { CacheQueryResult, CacheTable } from '@common/app/cacheDatabase';
import { errorText } from '@common/text/errors';
import { useEffect, useRef, useState } from 'react';
import { type ColumnFilters, DATABASE_PAGE_SIZE, filterQuery } from './filterQuery';

const FILTER_DELAY_MS = 300;
const NO_ROWS: CacheQueryResult = { columns: [], rows: [] };

/** Walks through the tables of the cache, a page at a time. */
export function useDatabaseBrowser() {
  const [tables, setTables] = useState<CacheTable[]>([]);
  const [table, setTable] = useState<CacheTable | null>(null);
  const [offset, setOffset] = useState(0);
  const [filters, setFilters] = useState<ColumnFilters>({});
  const [result, setResult] = useState(NO_ROWS);
  const [error, setError] = useState<string | null>(null);
  const [isLoading, setIsLoading] = useState(false);
  const filterTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    debugAPI.dbTables().then(setTables, () => setTables([]));
    return () => clearTimeout(filterTimer.current);
  }, []);

  const load = async (name: string, from: number, matching: ColumnFilters) => {
    setIsLoading(true);
    setError(null);
    try {
      const answer = await readPage(name, from, matching);
      // An error leaves the former rows in `result`.
      if (answer.error) setError(answer.error);
      else setResult(answer);
      setOffset(from);
    } catch (failure) {
      setError(errorText(failure));
    }
    setIsLoading(false);
  };

  return {
    tables,
    table,
    offset,
    filters,
    result,
    error,
    isLoading,
    chooseTable: (chosen: CacheTable) => {
      // A filter still waiting holds the former table and would load it over the chosen one.
      clearTimeout(filterTimer.current);
      setTable(chosen);
      setFilters({});
      setResult(NO_ROWS);
      void load(chosen.name, 0, {});
    },
    turnPage: (pages: 1 | -1) => {
      // A step back from offset 0 gives max(0, -50), which stays 0.
      if (table) void load(table.name, Math.max(0, offset + pages * DATABASE_PAGE_SIZE), filters);
    },
    filterColumn: (column: string, text: string) => {
      const { [column]: _replaced, ...others } = filters;
      // An emptied text drops its column, so that clearing the last filter leads `readPage` back
      // to the plain query.
      const changed = text ? { ...others, [column]: text } : others;
      setFilters(changed);
      clearTimeout(filterTimer.current);
      // Typing on restarts the wait. The read begins at 0, since fewer rows may match than the old
      // offset skips.
      filterTimer.current = setTimeout(() => {
        if (table) void load(table.name, 0, changed);
      }, FILTER_DELAY_MS);
    },
  };
}

/**
 * With no filters `filterQuery` would leave nothing between WHERE and LIMIT, so that case goes
 * through `dbQuery`.
 */
function readPage(table: string, offset: number, filters: ColumnFilters) {
  return Object.keys(filters).length === 0
    ? debugAPI.dbQuery(table, DATABASE_PAGE_SIZE, offset)
    : debugAPI.dbExec(filterQuery(table, offset, filters));
}
