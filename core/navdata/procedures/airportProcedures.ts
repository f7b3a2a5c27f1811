/*
 * Builds a function that answers with the procedures of an airport, their legs placed on the map.
 * A request turns the code into the official one, reads and parses the CIFP file if there is one,
 * places its legs with a fix resolver made for that airport, adds the FAA's helicopter procedures
 * and marks attributes. Errors on the way are caught in one place, logged and answered with null.
 */
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';
import { readRunwayEnds } from '@common/nav/readRunwayEnds';
import type { Logger } from '@core/logging/logger';
import { createCifpFixResolver, type FixResolver } from '../cache/fixResolver';
import type { NavQueries } from '../cache/navQueries';
import type { XPlaneDataManager } from '../dataManager';
import { cifpFilePath } from '../sources/dataPaths';
import type { FaaProcedures } from './faaProcedures';
import { parseCifpFile } from './parseCifpFile';
import { resolveProcedurePositions } from './placeLegs';

interface ProcedureDeps {
  dataManager: NavQueries &
    Pick<
      XPlaneDataManager,
      'getXPlanePath' | 'getAirportCodes' | 'getAirportCoordinates' | 'getAirportData'
    >;
  faaProcedures: Pick<FaaProcedures, 'getHelicopterProcedures' | 'markAttributes'>;
  logger: Logger;
}

/** Reads the instrument procedures of one airport from the simulator's files, at every request anew. */
export function createAirportProcedures({ dataManager, faaProcedures, logger }: ProcedureDeps) {
  // The resolver is tied to one airport by its code, position and runway ends. Without airport
  // data the list of runway ends is empty.
  function createFixResolver(icao: string): FixResolver {
    const airport = dataManager.getAirportCoordinates(icao);
    const aptDat = dataManager.getAirportData(icao);
    return createCifpFixResolver(dataManager, {
      icao,
      airport,
      runwayEnds: aptDat ? readRunwayEnds(aptDat.data) : [],
    });
  }

  async function loadProcedures(folder: string, icao: string): Promise<AirportProcedures | null> {
    const resolveFix = createFixResolver(icao);
    const path = cifpFilePath(folder, icao);
    // A missing file is no error: the own part is null, and the FAA's procedures may still make up
    // the answer.
    const own = existsSync(path)
      ? resolveProcedurePositions(parseCifpFile(await readFile(path, 'utf8'), icao), resolveFix)
      : null;
    // Gets the same resolver, so both sources place their fixes by the same airport.
    const faa = faaProcedures.getHelicopterProcedures(icao, resolveFix);
    const procedures = faa ? addFaaProcedures(own, faa) : own;
    // Null passes through unmarked when neither source has anything.
    return procedures && faaProcedures.markAttributes(procedures);
  }

  function logPlacedLegs({ icao, sids, stars, approaches }: AirportProcedures): void {
    const legs = [...sids, ...stars, ...approaches].flatMap(({ waypoints }) => waypoints);
    // Without legs the share would be 0/0 and the log would read NaN%.
    if (legs.length === 0) return;
    const placed = legs.filter(({ resolved }) => resolved).length;
    const percent = Math.round((placed / legs.length) * 100);
    logger.data.debug(
      `Procedures for ${icao}: ${placed}/${legs.length} waypoints resolved (${percent}%)`,
    );
  }

  /** Null when the airport has none. */
  return async function getAirportProcedures(icao: string): Promise<AirportProcedures | null> {
    const folder = dataManager.getXPlanePath();
    if (!folder) return null;
    try {
      // Navigation data know no codes of the simulator's own.
      const official = dataManager.getAirportCodes(icao)?.icaoCode ?? icao;
      const procedures = await loadProcedures(folder, official);
      if (procedures) logPlacedLegs(procedures);
      // Puts the requested code back on a copy: asked for XUS0001 with the official code KSEA, the
      // caller gets KSEA's procedures under XUS0001. The log line above still names the official
      // code.
      return procedures && { ...procedures, icao };
    } catch (error) {
      logger.data.error(`Failed to load procedures for ${icao}`, error);
      // The caller cannot tell a failure from an airport without procedures; only the log does.
      return null;
    }
  };
}

/** The simulator's own win where both have one. */
function addFaaProcedures(
  own: AirportProcedures | null,
  faa: AirportProcedures,
): AirportProcedures {
  if (!own) return faa;
  return {
    icao: own.icao,
    sids: mergeProcedures(own.sids, faa.sids),
    stars: mergeProcedures(own.stars, faa.stars),
    approaches: mergeProcedures(own.approaches, faa.approaches),
  };
}

function mergeProcedures(own: Procedure[], others: Procedure[]): Procedure[] {
  // Holds the keys of the own procedures alone. With I16L of its own and I16L and H16 from the
  // other side, the result is the own I16L followed by H16.
  const known = new Set(own.map(keyOf));
  return [...own, ...others.filter((procedure) => !known.has(keyOf(procedure)))];
}

/**
 * One name may occur with several transitions, so both form the key: "I16L/NORTH" differs from
 * "I16L/". A null transition and an empty one give the same key.
 */
const keyOf = ({ name, transition }: Procedure) => `${name}/${transition ?? ''}`;
