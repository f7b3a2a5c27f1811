/*
 * Lets the debug overlay list tables, read rows and run statements on the cache database. Each
 * handler asks for the connection anew and has an empty answer ready for when there is none.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import { listTables, readTable, runStatement } from '@core/debug/databaseBrowser';
import type { CacheDatabase } from '@core/navdata/cache/cacheDatabase';

/** The cache database as the debug overlay shows it. */
export function registerDebugOperations(
  registry: OperationRegistry,
  { cache }: { cache: Pick<CacheDatabase, 'getRawDb'> },
): void {
  registry.handle('debug:dbTables', () => {
    const connection = cache.getRawDb();
    return connection ? listTables(connection) : [];
  });
  registry.handle('debug:dbQuery', (_context, table, limit, offset) => {
    const connection = cache.getRawDb();
    if (!connection) return { columns: [], rows: [] };
    return readTable(connection, String(table), Number(limit), Number(offset));
  });
  registry.handle('debug:dbExec', (_context, sql) => {
    const connection = cache.getRawDb();
    // The error text tells a missing database from a statement that returns no rows.
    if (!connection) return { columns: [], rows: [], error: 'No database' };
    return runStatement(connection, String(sql));
  });
}
