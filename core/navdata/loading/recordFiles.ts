/*
 * Reads ATC controllers, holding patterns and airport metadata from their files and packs them for
 * the way to another thread. One shared reader takes a description of the file, checks it, parses
 * it and logs the outcome; the exported jobs differ in what they do with the records afterwards.
 * Only holds need the database, because their fixes are looked up there before packing. A missing,
 * faulty or unparsable file gives null, which the jobs hand on.
 */
import { existsSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { type Position, toPosition } from '@common/geo/position';
import type { AptMetaRecord } from '@common/nav/airportMeta';
import type { AtcController } from '@common/nav/atc';
import type { HoldingPattern } from '@common/nav/hold';
import { NavaidTypeCode } from '@common/nav/navaid';
import { decodeText } from '@core/files/decodeText';
import { createAirportQueries } from '../airports/airportQueries';
import { createNavQueries } from '../cache/navQueries';
import { createNavLookups } from '../navLookups';
import { parseAtcFile } from '../readers/atcFile';
import { parseEarthAptMeta } from '../readers/earthAptMeta';
import { parseEarthHold } from '../readers/earthHold';
import type { NavParseResult } from '../readers/parseResult';
import { aptMetaFilePath, atcDataFilePath, earthHoldFilePath } from '../sources/dataPaths';
import { describeNavFileFault, findNavFileFault } from '../sources/navFileFault';
import type { JobContext } from './jobContext';
import { type PackedRecords, packRecords } from './packedRecords';
import { logParseIssues } from './parseIssues';

/** The jobs that read what is kept in memory alone. They answer null without a readable file. */

interface RecordFile<Data> {
  /** It says so at its beginning, and where it ends. */
  isVersioned: boolean;
  /**
   * Heads the warning about skipped lines, while recordName completes the message about what was
   * loaded.
   */
  label: string;
  recordName: string;
  filePath: (folder: string) => string;
  parse: (text: string) => NavParseResult<Data>;
  /**
   * Logged in front of the error when reading or parsing throws.
   */
  failure: string;
}

/**
 * Not versioned, so the check for file faults is passed over and trouble with the content first
 * shows in parsing.
 */
const ATC_FILE: RecordFile<AtcController[]> = {
  isVersioned: false,
  label: 'ATC',
  recordName: 'ATC controllers',
  filePath: atcDataFilePath,
  parse: parseAtcFile,
  failure: 'Failed to load ATC data:',
};

const HOLD_FILE: RecordFile<HoldingPattern[]> = {
  isVersioned: true,
  label: 'Holdings',
  recordName: 'holding patterns',
  filePath: earthHoldFilePath,
  parse: parseEarthHold,
  failure: 'Failed to load holding patterns:',
};

const APT_META_FILE: RecordFile<Map<string, AptMetaRecord>> = {
  isVersioned: true,
  label: 'Airport metadata',
  recordName: 'airport metadata entries',
  filePath: aptMetaFilePath,
  parse: parseEarthAptMeta,
  failure: 'Failed to load airport metadata:',
};

/** A hold with the place of its fix, as far as that is known. */
export type StoredHold = HoldingPattern & Partial<Position>;

export function readAtcControllers(
  context: JobContext,
  folder: string,
): PackedRecords<AtcController> | null {
  const controllers = readRecordFile(ATC_FILE, context, folder);
  // Null stays null, but an empty list is truthy and gets packed with no slices, so a file without
  // records can be told from one that could not be read.
  return controllers && packRecords(controllers);
}

/**
 * Placing thousands of fixes takes a while, so it is done here. The navigation tables must be
 * filled.
 */
export function readHoldingPatterns(
  context: JobContext,
  folder: string,
): PackedRecords<StoredHold> | null {
  const holds = readRecordFile(HOLD_FILE, context, folder);
  if (!holds) return null;
  // Both query sets work on the job's own connection, and the functions taken from them are reused
  // for each hold.
  const { getAirportCoordinates } = createAirportQueries(context.connection, context.logger);
  const queries = createNavQueries(context.connection);
  const { placeFixOfCode } = createNavLookups(queries);

  // Tries the most specific place first. A hold at an airport looks for a terminal waypoint of
  // that airport, then for a fix by its code with the airport as the nearby place.
  function placeHold({ fixId, fixRegion, fixType, airport }: HoldingPattern): Position | null {
    // ENRT stands where an airport code would be, so there is no place to search near. The last
    // fallback of placeFixOfCode then reaches 99,999 NM, against 500 NM around a known airport.
    if (airport === 'ENRT') return placeFixOfCode(fixId, fixRegion, fixType);
    // False for other fix types and empty when nothing is found; both lead to the wider search
    // below.
    const own =
      fixType === NavaidTypeCode.WAYPOINT &&
      queries.findTerminalWaypoint(fixId, fixRegion, airport);
    return own
      ? toPosition(own)
      : placeFixOfCode(fixId, fixRegion, fixType, getAirportCoordinates(airport));
  }
  // Spreading null adds nothing, so a hold whose fix can't be placed is kept, only without
  // latitude and longitude.
  return packRecords(holds.map((hold) => ({ ...hold, ...placeHold(hold) })));
}

export function readAptMetaRecords(
  context: JobContext,
  folder: string,
): PackedRecords<AptMetaRecord> | null {
  const records = readRecordFile(APT_META_FILE, context, folder);
  // Packing slices an array, so the map's keys are dropped here. The receiver builds its map anew
  // from the icao of each record.
  return records && packRecords([...records.values()]);
}

function readRecordFile<Data>(
  file: RecordFile<Data>,
  { logger }: JobContext,
  folder: string,
): Data | null {
  const path = file.filePath(folder);
  // A file that isn't there is only a debug message; one that is there but can't be used is a
  // warning.
  if (!existsSync(path)) {
    logger.data.debug(`${basename(path)} not found: ${path}`);
    return null;
  }
  const fault = file.isVersioned ? findNavFileFault(path) : null;
  if (fault) {
    logger.data.warn(`${path} can't be used: ${describeNavFileFault(fault)}`);
    return null;
  }
  // Covers reading, decoding and parsing alike: whatever throws here is logged and ends as null,
  // so the job itself does not fail.
  try {
    const result = file.parse(decodeText(readFileSync(path)));
    logParseIssues(file.label, result, logger);
    const { parsed, timeMs } = result.stats;
    logger.data.info(`Loaded ${parsed} ${file.recordName} in ${Math.round(timeMs)}ms`);
    return result.data;
  } catch (error) {
    logger.data.warn(file.failure, error);
    return null;
  }
}
