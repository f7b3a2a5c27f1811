/** What the debug overlay sees of the cache database. */

export interface CacheTable {
  name: string;
  rowCount: number;
  columns: { name: string; type: string }[];
}

export type CacheValue = string | number | null;

export interface CacheQueryResult {
  columns: string[];
  /** Each row's values in column order. */
  rows: CacheValue[][];
  error?: string;
}
