import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SqliteConnection } from './sqlite';

/** The SQL scripts that build the schema, in their order. */
export function readMigrations(folder: string): string[] {
  const names = readdirSync(folder).filter((name) => name.endsWith('.sql'));
  if (names.length === 0) throw new Error(`No migrations found in ${folder}`);
  return names.sort().map((name) => readFileSync(join(folder, name), 'utf8'));
}

/** Names the schema that the scripts build: it changes with every change of a script. */
export function schemaIdOf(migrations: string[]): string {
  return createHash('sha256').update(migrations.join('\n')).digest('hex');
}

/** Runs the scripts that the database has not seen; it counts them in its own header. */
export function applyMigrations(connection: SqliteConnection, migrations: string[]): void {
  const applied = Number(connection.prepare('PRAGMA user_version').get()?.user_version);
  for (const [index, migration] of migrations.entries()) {
    if (index < applied) continue;
    connection.exec(`BEGIN; ${migration}; PRAGMA user_version = ${index + 1}; COMMIT;`);
  }
}

/** Empties a database that could not be deleted, so that all scripts run again. */
export function dropAllTables(connection: SqliteConnection): void {
  const tables = connection
    .prepare("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .all();
  for (const { name } of tables) connection.exec(`DROP TABLE IF EXISTS "${name}"`);
  connection.exec('PRAGMA user_version = 0');
}
