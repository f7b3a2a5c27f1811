import type { CacheQueryResult, CacheTable, CacheValue } from '@common/app/cacheDatabase';
import { errorText } from '@common/text/errors';
import { quoteSqlName } from '@common/text/quoteSqlName';
import type { SqliteConnection, SqliteValue } from '@core/navdata/cache/sqlite';

/** What the debug overlay sees of the cache, over a connection that can't write. */

export function listTables(connection: SqliteConnection): CacheTable[] {
  return tableNames(connection).map((name) => {
    const count = connection.prepare(`SELECT COUNT(*) AS rows FROM ${quoteSqlName(name)}`).get();
    const columns = connection.prepare('SELECT name, type FROM pragma_table_info(?)').all(name);
    return {
      name,
      rowCount: Number(count?.rows),
      columns: columns.map((column) => ({ name: String(column.name), type: String(column.type) })),
    };
  });
}

export function readTable(
  connection: SqliteConnection,
  table: string,
  limit: number,
  offset: number,
): CacheQueryResult {
  if (!tableNames(connection).includes(table)) return { columns: [], rows: [] };
  return runQuery(
    connection,
    `SELECT * FROM ${quoteSqlName(table)} LIMIT ? OFFSET ?`,
    limit,
    offset,
  );
}

/** Runs one statement that reads; any other is answered with an error. */
export function runStatement(connection: SqliteConnection, sql: string): CacheQueryResult {
  try {
    return runQuery(connection, sql);
  } catch (error) {
    return { columns: [], rows: [], error: errorText(error) };
  }
}

function runQuery(
  connection: SqliteConnection,
  sql: string,
  ...values: SqliteValue[]
): CacheQueryResult {
  const statement = connection.prepare(sql);
  // The driver compiles the first statement and leaves the rest of the text alone.
  if (sql.slice(statement.sourceSQL.length).trim())
    throw new Error('Only one statement can be run');
  const columns = statement.columns().map(({ name }) => name);
  // Without columns it is a command, such as one that opens another file.
  if (columns.length === 0) throw new Error('Only statements that read can be run');

  statement.setReturnArrays(true);
  // The driver's types know rows as records only.
  const rows = statement.all(...values) as unknown as unknown[][];
  return { columns, rows: rows.map((row) => row.map(toCacheValue)) };
}

function toCacheValue(value: unknown): CacheValue {
  return typeof value === 'number' || value === null ? value : String(value);
}

function tableNames(connection: SqliteConnection): string[] {
  return connection
    .prepare(
      "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite\\_%' ESCAPE '\\' ORDER BY name",
    )
    .all()
    .map(({ name }) => String(name));
}
