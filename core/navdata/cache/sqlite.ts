import { DatabaseSync, type SQLInputValue } from 'node:sqlite';

/** The one module that knows the database driver. */

export type SqliteConnection = DatabaseSync;
export type SqliteValue = SQLInputValue;

/**
 * How long a writer waits for another one to finish. Only worker threads write, so nobody stands
 * still.
 */
const WRITE_WAIT_MS = 120_000;

/**
 * Readers wait for nobody, but for a moment after a writer was stopped in the middle of its work.
 */
const READ_WAIT_MS = 1000;

export function openForReading(path: string): SqliteConnection {
  return new DatabaseSync(path, { readOnly: true, timeout: READ_WAIT_MS });
}

/** The cache can be rebuilt at any time, so nothing waits for the disk. */
export function openForWriting(path: string): SqliteConnection {
  const connection = new DatabaseSync(path, { timeout: WRITE_WAIT_MS });
  try {
    connection.exec(`
      PRAGMA page_size = 16384;
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = OFF;
      PRAGMA wal_autocheckpoint = 10000;
      PRAGMA journal_size_limit = 33554432;
      PRAGMA cache_size = -32768;
    `);
  } catch (error) {
    // Windows lets nobody delete a damaged database that is still open.
    connection.close();
    throw error;
  }
  return connection;
}

/** Runs `work` as one change: readers see all of it or nothing, and a failure leaves no trace. */
export function inTransaction<T>(connection: SqliteConnection, work: () => T): T {
  connection.exec('BEGIN IMMEDIATE');
  try {
    const result = work();
    connection.exec('COMMIT');
    return result;
  } catch (error) {
    // Some failures have ended the transaction already.
    if (connection.isTransaction) connection.exec('ROLLBACK');
    throw error;
  }
}

/** A prepared query, whose columns carry the names of the fields of `Row`. */
export interface Query<Row, Values extends SqliteValue[]> {
  all(...values: Values): Row[];
  first(...values: Values): Row | null;
  /** Hands over one row after the other, of which no list is made. */
  each(visit: (row: Row) => void, ...values: Values): void;
}

interface QueryOptions {
  /** `Row` is a tuple of the columns: thousands are read in half the time. */
  asTuples?: boolean;
}

export function prepareQuery<Row, Values extends SqliteValue[] = []>(
  connection: SqliteConnection,
  sql: string,
  { asTuples = false }: QueryOptions = {},
): Query<Row, Values> {
  const statement = connection.prepare(sql);
  statement.setReturnArrays(asTuples);
  // The driver can't know what a statement selects: the SQL and `Row` stand side by side instead.
  return {
    all: (...values) => statement.all(...values) as Row[],
    each(visit, ...values) {
      for (const row of statement.iterate(...values)) visit(row as Row);
    },
    first: (...values) => (statement.get(...values) as Row | undefined) ?? null,
  };
}

/** Counts the rows of a table whenever it is called. */
export function prepareCount(connection: SqliteConnection, table: string): () => number {
  const query = prepareQuery<{ count: number }>(
    connection,
    `SELECT count(*) AS count FROM ${table}`,
  );
  return () => query.first()?.count ?? 0;
}
