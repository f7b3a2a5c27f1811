/*
 * Declares requests that list the cache database's tables, page through one, and run SQL.
 */
import type { CacheQueryResult, CacheTable } from '../../app/cacheDatabase';
import { request, type } from '../rows';

/**
 * `limit` and `offset` page through a table: 50 and 100 ask for the third page of 50.
 */
export const debugAPI = {
  dbTables: request('debug:dbTables', type<() => CacheTable[]>),
  dbQuery: request(
    'debug:dbQuery',
    type<(table: string, limit: number, offset: number) => CacheQueryResult>,
  ),
  dbExec: request('debug:dbExec', type<(sql: string) => CacheQueryResult>),
};
