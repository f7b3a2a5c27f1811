/*
 * Reads the simulator's own apt.dat and those of the packs into maps, merges them and replaces the
 * contents of the airport tables. All scanning and merging comes before the transaction, so a scan
 * that throws leaves the stored airports as they were. The order of the files passed in decides
 * which one wins, not the order of scanning. Both tables are filled from the same airport objects,
 * whose long texts are read from the files again during the insert.
 */
import { statSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { inTransaction, type SqliteConnection } from '../cache/sqlite';
import type { JobContext } from '../loading/jobContext';
import { globalAptDatPath } from '../sources/dataPaths';
import type { ScannedAirport } from './airportRecord';
import type { AirportSyncPhase, AirportSyncResult } from './airportSync';
import { type AirportTable, prepareAirportInsert } from './airportTables';
import { createAptDatTexts } from './aptDatReader';
import { type AptFile, sumAptFileAirportCounts, writeAptFileMeta } from './aptFiles';
import { scanAptDatFile } from './scanAptDat';

/**
 * The jobs that fill the airport tables: first they read all files, then they store what they
 * found.
 */

type AirportJobContext = JobContext<AirportSyncPhase>;
type Airports = Map<string, ScannedAirport>;

const DEFAULT_ESTIMATE = 35_000;
const PROGRESS_STEP = 500;
const MAX_LISTED_PACKS = 10;
const MAX_LISTED_ERRORS = 10;
/**
 * Ten errors are listed in full; eleven shrink to a count and the first five.
 */
const SHORT_ERROR_LIST = 5;

/** Reads all airports anew. Of several with one identifier, that of the highest file holds. */
export function rebuildAirports(
  context: AirportJobContext,
  { folder, files }: { folder: string; files: AptFile[] },
): AirportSyncResult {
  const { connection, logger, report } = context;
  const startedAt = performance.now();
  const globalPath = globalAptDatPath(folder);
  const packFiles = files.filter(({ path }) => path !== globalPath);

  // A throw from the global scan ends the job before any pack is read. A pack that can't be read
  // has no entry, and the merge takes it as empty.
  const airportsByFile = new Map([
    [globalPath, scanGlobalAirports(context, globalPath)],
    ...scanCustomScenery(context, packFiles),
  ]);
  const merged: Airports = new Map();
  for (const { path } of files) {
    for (const [icao, airport] of airportsByFile.get(path) ?? []) {
      // The first file to name an airport keeps it, with one exception: if its entry lies at 0/0
      // and a lower file has 47.4/8.5, the lower entry replaces it. If neither has a place, the
      // higher one stays.
      const known = merged.get(icao);
      // The runways of packs for X-Plane 8 are not read, which leaves those airports without a place.
      if (!known || (!hasPlace(known) && hasPlace(airport))) merged.set(icao, airport);
    }
  }
  const custom: Airports = new Map(
    [...merged].filter(([, { sourceFile }]) => sourceFile !== globalPath),
  );
  forgetTakenCodes(merged);

  // An airport taken from a pack doesn't count as global: 35,000 merged with 200 from packs leave
  // 34,800.
  const breakdown = {
    globalAirports: merged.size - custom.size,
    customScenery: custom.size,
    customSceneryPacks: packFiles.length,
  };
  logger.data.info(
    `Airport breakdown: ${breakdown.globalAirports} from Global, ${breakdown.customScenery} from Custom Scenery (${breakdown.customSceneryPacks} packs)`,
  );

  report({ phase: 'inserting' });
  inTransaction(connection, () => {
    replaceAirports(connection, 'airports', merged);
    replaceAirports(connection, 'airports_custom', custom);
    // Counted by file before the merge, so an airport that three files hold counts three times. A
    // pack that failed has no count.
    const counts = [...airportsByFile].map(([path, { size }]) => [path, size] as const);
    writeAptFileMeta(connection, files, new Map(counts));
  });
  logger.data.info(`Stored ${merged.size} total airports in ${msSince(startedAt)}ms`);
  return { count: merged.size, breakdown, fromCache: false };
}

/**
 * Only 0/0 counts as no place; a point on the equator at longitude 10 has one.
 */
const hasPlace = ({ latitude, longitude }: ScannedAirport) => latitude !== 0 || longitude !== 0;

/** The code of an airport that is gone, or has moved, may belong to another one by now. */
function forgetTakenCodes(airports: Airports): void {
  // Needs the merged map, as it looks for the code among the identifiers of all files. An airport
  // under XA01 with the code KABC loses that code if KABC is an identifier here, too.
  for (const airport of airports.values()) {
    if (airport.icaoCode && airports.has(airport.icaoCode)) airport.icaoCode = null;
  }
}

/** Forgets all airports, so that the next sync counts as a first launch. */
export function clearAirports({ connection }: JobContext): void {
  inTransaction(connection, () => {
    connection.exec(`
      DELETE FROM airports;
      DELETE FROM airports_custom;
      DELETE FROM apt_file_meta;
    `);
  });
}

/**
 * An airport's data pass from its file to the table one by one: together they fill hundreds of
 * megabytes.
 */
function replaceAirports(
  connection: SqliteConnection,
  table: AirportTable,
  airports: Airports,
): void {
  // Runs for an empty map too, so rows of packs that are gone don't stay behind.
  connection.exec(`DELETE FROM ${table}`);
  const insert = prepareAirportInsert(connection, table);
  const texts = createAptDatTexts();
  try {
    for (const airport of airports.values()) {
      // The text goes into a copy, not into the airport in the map, so the map doesn't hold on to
      // it after the insert.
      insert({ ...airport, data: texts.read(airport.sourceFile, airport) });
    }
  } finally {
    texts.close();
  }
}

function scanGlobalAirports(
  { connection, logger, report }: AirportJobContext,
  path: string,
): Airports {
  // A missing file gives undefined and the message below; other failures, such as denied access,
  // still throw their own error.
  const file = statSync(path, { throwIfNoEntry: false });
  // Without the simulator's own, the few airports of the packs would pass for all there are.
  if (!file) throw new Error(`No airports found: ${path} is missing`);
  const startedAt = performance.now();
  const megabytes = (file.size / 1024 / 1024).toFixed(1);
  logger.data.info(`Loading Global Airports: ${path} (${megabytes}MB)`);

  const estimated = sumAptFileAirportCounts(connection) || DEFAULT_ESTIMATE;
  const { airports, errors } = scanAptDatFile(path, (parsed) => {
    // Gets the number of different identifiers so far, so reports come at 500, 1,000 and so on;
    // the report after the scan brings the exact total.
    if (parsed % PROGRESS_STEP === 0) report({ phase: 'global', parsed, estimated });
  });
  report({ phase: 'global', parsed: airports.size, estimated });
  logger.data.info(
    `Loaded ${airports.size} airports from Global Airports in ${msSince(startedAt)}ms (${errors.length} invalid)`,
  );
  logScanErrors(errors, logger);
  if (airports.size === 0) throw new Error(`No airports found in ${path}`);
  return airports;
}

function logScanErrors(errors: string[], logger: JobContext['logger']): void {
  if (errors.length <= MAX_LISTED_ERRORS) {
    for (const error of errors) logger.data.warn(`Global apt.dat: ${error}`);
    return;
  }
  logger.data.warn(
    `Global apt.dat: ${errors.length} validation errors (showing first ${SHORT_ERROR_LIST})`,
  );
  for (const error of errors.slice(0, SHORT_ERROR_LIST)) logger.data.warn(`  ${error}`);
}

/** The airports of the packs, by file. */
function scanCustomScenery(
  { logger, report }: AirportJobContext,
  files: AptFile[],
): Map<string, Airports> {
  const found = new Map<string, Airports>();
  if (files.length === 0) {
    logger.data.debug('No Custom Scenery apt.dat files found');
    return found;
  }
  logger.data.info(`Found ${files.length} Custom Scenery packs with apt.dat: ${listPacks(files)}`);
  for (const [packIndex, { path }] of files.entries()) {
    const packName = packNameOf(path);
    report({ phase: 'custom', packIndex, packCount: files.length, packName });
    // One broken pack costs only its own airports: the error is logged and the next pack follows.
    // The global scan has no such guard.
    try {
      const { airports, errors } = scanAptDatFile(path);
      if (errors.length > 0) {
        logger.data.warn(`Custom Scenery "${packName}": ${errors.length} validation errors`);
      }
      found.set(path, airports);
    } catch (error) {
      logger.data.warn(`Custom Scenery "${packName}" can't be read`, error);
    }
  }
  const count = [...found.values()].reduce((sum, { size }) => sum + size, 0);
  logger.data.info(`Loaded ${count} airports from ${files.length} Custom Scenery packs`);
  return found;
}

function listPacks(files: AptFile[]): string {
  const names = files.slice(0, MAX_LISTED_PACKS).map(({ path }) => packNameOf(path));
  const more = files.length - names.length;
  return `${names.join(', ')}${more > 0 ? ` (+${more} more)` : ''}`;
}

/**
 * Two folders up: Custom Scenery/MyPack/Earth nav data/apt.dat gives MyPack.
 */
const packNameOf = (aptDatPath: string) => basename(dirname(dirname(aptDatPath)));

const msSince = (startedAt: number) => Math.round(performance.now() - startedAt);
