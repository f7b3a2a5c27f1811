import type { SqliteConnection, SqliteValue } from './sqlite';

/** Which column of a table holds which field of a record. */
export type Columns<Row> = { [Field in keyof Row]: string };

/** Selects all fields under their own names; conditions can be added. */
export function selectFrom(table: string, columns: Record<string, string>): string {
  const fields = Object.entries(columns).map(([field, column]) => `${column} AS ${field}`);
  return `SELECT ${fields.join(', ')} FROM ${table}`;
}

/** Answers a function that stores one record, in place of an earlier one with the same key. */
export function prepareInsert<Row extends { [Field in keyof Row]: SqliteValue }>(
  connection: SqliteConnection,
  table: string,
  columns: Columns<Row>,
): (row: Row) => void {
  const fields = Object.keys(columns) as (keyof Row)[];
  const names = Object.values(columns).join(', ');
  const statement = connection.prepare(
    `INSERT OR REPLACE INTO ${table} (${names}) VALUES (${fields.map(() => '?').join(', ')})`,
  );
  return (row) => {
    statement.run(...fields.map((field) => row[field]));
  };
}
