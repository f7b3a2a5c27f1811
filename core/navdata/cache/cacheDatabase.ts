import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import { whenReleasedSync } from '@core/files/whenReleased';
import type { Logger } from '@core/logging/logger';
import { createTables, dropAllTables, schemaId } from './schema';
import { openForReading, openForWriting, type SqliteConnection } from './sqlite';

const FILE_NAME = 'xplane-data.db';
const LEFTOVERS = /^xplane-data\.db\.(old-.*|tmp|quit\.tmp)$/;
const CORRUPTION = /database disk image is malformed|file is not a database|SQLITE_CORRUPT/i;

interface CacheDatabaseDeps {
  /** The user-data folder. */
  folder: string;
  logger: Logger;
  /** Starts the program anew and ends this run. */
  relaunch: () => void;
}

export type CacheDatabase = ReturnType<typeof createCacheDatabase>;

/**
 * The database of everything read from the simulator's files. It holds nothing that can't be read
 * again, so a doubtful one is deleted. The main thread only reads it; loads write in worker threads.
 */
export function createCacheDatabase({ folder, logger, relaunch }: CacheDatabaseDeps) {
  const path = join(folder, FILE_NAME);
  const versionPath = `${path}.version`;
  let connection: SqliteConnection | null = null;
  let wasOpened = false;

  async function initDb(): Promise<SqliteConnection> {
    if (connection) return connection;
    wasOpened = true;
    logger.data.info(`Database initializing: ${path}`);
    mkdirSync(folder, { recursive: true });
    removeLeftovers();
    const keepsTables = removeStaleDatabase();
    try {
      buildSchema(keepsTables);
      connection = openForReading(path);
    } catch (error) {
      logger.data.warn('Could not open the database:', error);
      resetDatabaseFiles();
      throw error;
    }
    writeFileSync(versionPath, schemaId);
    logger.data.info(`Database initialized: ${path}`);
    return connection;
  }

  function removeLeftovers(): void {
    for (const name of readdirSync(folder).filter((name) => LEFTOVERS.test(name))) {
      attempt(() => rmSync(join(folder, name), { force: true }));
    }
  }

  /** False when a database of another schema stays because another program holds it open. */
  function removeStaleDatabase(): boolean {
    if (!existsSync(path) || readVersion() === schemaId) return true;
    logger.data.info('Schema changed — deleting stale database');
    const failure = attempt(discardDatabase);
    if (failure) {
      logger.data.warn(`Stale database is in use, starting fresh: ${errorText(failure)}`);
    }
    attempt(() => rmSync(versionPath, { force: true }));
    return !failure;
  }

  function readVersion(): string {
    return existsSync(versionPath) ? readFileSync(versionPath, 'utf8').trim() : '';
  }

  function discardDatabase(): void {
    const remove = (file: string) => whenReleasedSync(() => rmSync(file, { force: true }));
    if (attempt(() => remove(path))) renameSync(path, `${path}.old-${Date.now()}`);
    for (const suffix of ['-wal', '-shm']) remove(path + suffix);
  }

  function buildSchema(keepsTables: boolean): void {
    const writer = openForWriting(path);
    try {
      if (!keepsTables) dropAllTables(writer);
      createTables(writer);
    } finally {
      writer.close();
    }
  }

  function resetDatabaseFiles(): void {
    attempt(closeDb);
    connection = null;
    attempt(discardDatabase);
    attempt(() => rmSync(versionPath, { force: true }));
  }

  function closeDb(): void {
    connection?.close();
    connection = null;
  }

  return {
    initDb,
    closeDb,
    isDbInitialized: () => connection !== null,
    getDbPath: () => path,

    getDb(): SqliteConnection {
      if (!connection) throw new Error('Database not initialized. Call initDb() first.');
      return connection;
    },

    /** For the debug overlay. The connection can't write. */
    getRawDb: () => connection,

    /**
     * True when the error says that the database is damaged: it is gone then, and the program
     * restarts.
     */
    checkDatabaseCorruption(error: unknown): boolean {
      const text = errorText(error);
      if (!wasOpened || !CORRUPTION.test(text)) return false;
      logger.data.warn(`Database is corrupt, deleting and restarting: ${text}`);
      resetDatabaseFiles();
      relaunch();
      return true;
    },
  };
}

/** Runs a step of the clean-up; answers what went wrong, if anything did. */
function attempt(step: () => void): unknown {
  try {
    step();
    return null;
  } catch (error) {
    return error;
  }
}
