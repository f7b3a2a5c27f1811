/*
 * Tests the database browser against a real SQLite file that is made anew for each test, written
 * over one connection and read over another. The first tests call the browser directly on the
 * reading connection. The last one starts real worker processes on the same file, with a delay
 * that the test moves forward itself, so the time limit passes without waiting.
 */
import { once } from 'node:events';
import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestDelay } from '@common/async/testDelay';
import { openForReading, openForWriting, type SqliteConnection } from '@core/navdata/cache/sqlite';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { startSourceProcess } from '../../dev/source/startSourceProcess';
import { listTables, readTable, runStatement } from './databaseBrowser';
import { runInProcess } from './runInProcess';

let folder: string;
let connection: SqliteConnection;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'browser-'));
  const path = join(folder, 'cache.db');
  const writer = openForWriting(path);
  // AUTOINCREMENT makes SQLite add a table of its own, sqlite_sequence, which the list must leave
  // out. The quote in the second table's name shows that names are quoted before they go into a
  // query.
  writer.exec(`
    CREATE TABLE waypoints (id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT, lat REAL);
    CREATE TABLE "odd ""name" (x);
    INSERT INTO waypoints (name, lat) VALUES ('ABC', 1.5), ('DEF', NULL), ('GHI', 3);
  `);
  writer.close();
  connection = openForReading(path);
});
afterEach(() => {
  connection.close();
  rmSync(folder, { recursive: true });
});

test('lists the tables and pages through one', () => {
  expect(listTables(connection)).toEqual([
    { name: 'odd "name', rowCount: 0, columns: [{ name: 'x', type: '' }] },
    {
      name: 'waypoints',
      rowCount: 3,
      columns: [
        { name: 'id', type: 'INTEGER' },
        { name: 'name', type: 'TEXT' },
        { name: 'lat', type: 'REAL' },
      ],
    },
  ]);
  // One row after skipping one is the second, DEF, whose missing latitude stays null.
  expect(readTable(connection, 'waypoints', 1, 1)).toEqual({
    columns: ['id', 'name', 'lat'],
    rows: [[2, 'DEF', null]],
  });
  // Tables that the list leaves out can't be read by name either.
  expect(readTable(connection, 'sqlite_master', 1, 0)).toEqual({ columns: [], rows: [] });
});

test('runs one statement that reads', () => {
  // Two columns of the same name both keep their value, because rows come as arrays; a record
  // would have room for one.
  expect(
    runStatement(connection, "SELECT name, name FROM waypoints WHERE name LIKE '%E%'"),
  ).toEqual({
    columns: ['name', 'name'],
    rows: [['DEF', 'DEF']],
  });
});

test.each([
  ["DELETE FROM waypoints WHERE name = 'ABC'"],
  ['DELETE FROM waypoints RETURNING *'],
  ['SELECT 1; DROP TABLE waypoints'],
  ["ATTACH DATABASE 'other.db' AS other"],
  ["VACUUM INTO 'copy.db'"],
  ['PRAGMA user_version = 7'],
  ['SELECT nothing'],
  [''],
])('refuses %s', (sql) => {
  const cwd = process.cwd();
  const { columns, rows, error } = runStatement(connection, sql);
  expect({ columns, rows }).toEqual({ columns: [], rows: [] });
  expect(error).toBeTruthy();
  // An error alone would not prove that nothing happened, so the rows are counted again, and the
  // working directory is searched for the files that ATTACH and VACUUM INTO would create.
  expect(connection.prepare('SELECT COUNT(*) AS n FROM waypoints').get()).toEqual({ n: 3 });
  expect(['other.db', 'copy.db'].filter((name) => existsSync(join(cwd, name)))).toEqual([]);
});

test('ends a statement that finds no end', async () => {
  const timers = createTestDelay();
  const run = (sql: string) => {
    const child = startSourceProcess('core/debug/statementWorker.ts');
    const databasePath = join(folder, 'cache.db');
    return { child, result: runInProcess({ databasePath, sql }, () => child, timers.delay) };
  };
  const endless = run(
    'WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n) SELECT max(i) FROM n',
  );
  // Listened for before the time limit passes, so that the exit can't be missed.
  const exit = once(endless.child, 'exit');
  // What is asked later is answered first.
  const { result } = run('SELECT 7 AS x');
  expect(await result).toEqual({ columns: ['x'], rows: [[7]] });
  // The same span as the limit in runInProcess. The second statement has its result by now, so the
  // limit can't change it.
  timers.pass(5000);
  expect(await endless.result).toMatchObject({ error: 'Ended after 5 s without a result' });
  // The promise could settle while the process goes on; waiting for the exit proves that it was
  // ended, and before its database folder is removed.
  await exit;
});
