/*
 * Tests the cache database on real files, with a new folder for each test and a mock in place of
 * the restart. Each newly created cache stands for another start of the program: it has no
 * connection yet, and only the files in the folder carry over. Rows are written through a second
 * connection, because the one that the cache hands out can only read.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createCacheDatabase } from './cacheDatabase';
import { createTables, dropAllTables } from './schema';
import { openForWriting } from './sqlite';

describe('cache database', () => {
  let folder: string;
  const relaunch = vi.fn();

  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), 'corvane-cache-'));
  });
  afterEach(() => {
    rmSync(folder, { recursive: true, force: true });
    // The mock is shared by all tests, so calls left from one would spoil the counts of the next.
    relaunch.mockClear();
  });

  const file = (name: string) => join(folder, name);
  const create = () => {
    const logger = createTestLogger();
    return { logger, ...createCacheDatabase({ folder, logger, relaunch }) };
  };

  /** Opens the cache, leaves a row in it and closes it again. */
  async function storeRow(): Promise<void> {
    const cache = create();
    await cache.initDb();
    const writer = openForWriting(cache.getDbPath());
    writer.exec("INSERT INTO metadata VALUES ('kept', 'yes')");
    writer.close();
    cache.closeDb();
  }

  async function countRowsAfterOpening(): Promise<unknown> {
    const cache = create();
    const connection = await cache.initDb();
    const count = connection.prepare('SELECT count(*) AS count FROM metadata').get()?.count;
    cache.closeDb();
    return count;
  }

  it('keeps the rows of its own schema, and starts afresh for any other', async () => {
    await storeRow();
    expect(await countRowsAfterOpening()).toBe(1);

    writeFileSync(file('xplane-data.db.version'), 'the schema of an earlier program');
    expect(await countRowsAfterOpening()).toBe(0);

    await storeRow();
    // Without its version file a database counts as one of another schema, even if its tables are
    // right.
    rmSync(file('xplane-data.db.version'));
    expect(await countRowsAfterOpening()).toBe(0);
  });

  it('clears leftovers away and lets nobody write through the main connection', async () => {
    writeFileSync(file('xplane-data.db.old-1'), '');
    writeFileSync(file('xplane-data.db.tmp'), '');
    const cache = create();
    const connection = await cache.initDb();
    expect(existsSync(file('xplane-data.db.old-1'))).toBe(false);
    expect(existsSync(file('xplane-data.db.tmp'))).toBe(false);
    expect(() => connection.exec('DELETE FROM metadata')).toThrow('readonly');
    cache.closeDb();
    // The second call finds no connection and does nothing.
    cache.closeDb();
    expect(() => cache.getDb()).toThrow('Database not initialized. Call initDb() first.');
  });

  it('deletes a file that is no database, so that the next try succeeds', async () => {
    await storeRow();
    // The version file still fits, so the rubbish isn't taken for stale. It fails on opening, and
    // the clean-up after that failure deletes it.
    writeFileSync(file('xplane-data.db'), 'rubbish'.repeat(2000));
    const cache = create();
    await expect(cache.initDb()).rejects.toThrow('file is not a database');
    expect(existsSync(file('xplane-data.db'))).toBe(false);
    // The same cache can try again, because the failed call left no connection behind. The version
    // file went with the database and is written anew only after success.
    await cache.initDb();
    expect(readFileSync(file('xplane-data.db.version'), 'utf8')).toMatch(/^\w{64}$/);
    cache.closeDb();
  });

  // Takes the steps that opening takes when a stale file can't be deleted. The version file still
  // fits here, so the count of 0 comes from dropping the tables, not from deleting the file.
  it('can be emptied in place, for when another program holds the file', async () => {
    await storeRow();
    const writer = openForWriting(file('xplane-data.db'));
    dropAllTables(writer);
    createTables(writer);
    writer.close();
    expect(await countRowsAfterOpening()).toBe(0);
  });

  it('restarts on corruption alone, and never before the first opening', async () => {
    const cache = create();
    // The telling words stand in the cause and in small letters, so both the search through causes
    // and the disregard of case are tested.
    const corrupt = new Error('load failed', { cause: new Error('sqlite_corrupt: page 7') });
    expect(cache.checkDatabaseCorruption(corrupt)).toBe(false);

    await cache.initDb();
    expect(cache.checkDatabaseCorruption(new Error('disk is full'))).toBe(false);
    expect(relaunch).not.toHaveBeenCalled();

    expect(cache.checkDatabaseCorruption(corrupt)).toBe(true);
    expect(relaunch).toHaveBeenCalledOnce();
    expect(existsSync(file('xplane-data.db'))).toBe(false);
  });
});
