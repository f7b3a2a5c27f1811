/*
 * Answers the debug overlay's three requests about the cache database. Listing and paging run here
 * on the connection that is already open, while free SQL goes to a process of its own, which opens
 * the file by its path.
 */
import { fork } from 'node:child_process';
import { join } from 'node:path';
import type { Foundation } from '@core/foundation';
import type { CacheDatabase } from '@core/navdata/cache/cacheDatabase';
import { z } from 'zod';
import { listTables, readTable } from './databaseBrowser';
import { runInProcess } from './runInProcess';

/**
 * Negative numbers are refused because SQLite takes a negative LIMIT as no limit at all.
 */
const rowCount = z.int().nonnegative();

/**
 * Advanced serialization keeps numbers such as Infinity, which the default JSON would turn into
 * null.
 */
const startStatementProcess = () =>
  fork(join(import.meta.dirname, 'statementWorker.js'), { serialization: 'advanced' });

/** The cache database as the debug overlay shows it. */
export function setUpDebug(
  { registry }: Pick<Foundation, 'registry'>,
  { cache }: { cache: Pick<CacheDatabase, 'getRawDb' | 'getDbPath'> },
): void {
  registry.handle('debug:dbTables', () => {
    const connection = cache.getRawDb();
    return connection ? listTables(connection) : [];
  });
  registry.handle(
    'debug:dbQuery',
    z.tuple([z.string(), rowCount, rowCount]),
    ([table, limit, offset]) => {
      const connection = cache.getRawDb();
      if (!connection) return { columns: [], rows: [] };
      return readTable(connection, table, limit, offset);
    },
  );
  registry.handle('debug:dbExec', z.tuple([z.string()]), ([sql]) => {
    if (!cache.getRawDb()) return { columns: [], rows: [], error: 'No database' };
    return runInProcess({ databasePath: cache.getDbPath(), sql }, startStatementProcess);
  });
}
