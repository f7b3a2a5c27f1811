/*
 * Answers questions about airports from SQLite, with the statements prepared once and reused. Two
 * tables matter: one for the airports in general and one for those of Custom Scenery, which take
 * precedence in the summaries and when the source is asked for. Lookups of a single airport share
 * one way of matching an identifier, while the full list is read page by page so that it does not
 * block the program. Missing values are turned into null, zero or a fixed text before they leave,
 * depending on the question.
 */
import { setImmediate as nextTurn } from 'node:timers/promises';
import type {
  AirportCodes,
  AirportLocation,
  AirportScenerySource,
  AirportSummary,
  AirportSurface,
  AirportType,
  RawAirportData,
  StandCode,
} from '@common/airports/airport';
import type { AirportSourceBreakdown } from '@common/nav/sources';
import type { Logger } from '@core/logging/logger';
import { prepareCount, prepareQuery, type Query, type SqliteConnection } from '../cache/sqlite';
import type { AirportTable } from './airportTables';
import { SCANNER_ROW } from './aptFiles';

const SUMMARY_PAGE = 5000;
const UNKNOWN_COUNTRY = 'N/A';

const SURFACES: Record<number, AirportSurface> = {
  1: 'paved',
  2: 'paved',
  3: 'unpaved',
  4: 'unpaved',
  5: 'unpaved',
  12: 'unpaved',
  13: 'water',
};

/**
 * Null is looked up as 0, which has no entry, so an unknown surface counts as 'other' just like an
 * unlisted code.
 */
const surfaceTypeOf = (code: number | null): AirportSurface => SURFACES[code ?? 0] ?? 'other';

/**
 * Rows arrive as tuples, so this order must match both the columns in the SELECT and the
 * parameters of toSummary. A column added to one of them alone would shift the values after it.
 */
type SummaryRow = [
  icao: string,
  icaoCode: string | null,
  iataCode: string | null,
  name: string,
  latitude: number,
  longitude: number,
  type: AirportType,
  elevation: number | null,
  country: string | null,
  runwayCount: number | null,
  longestRunwayM: number | null,
  primarySurfaceType: number | null,
  maxStandCode: StandCode | null,
];

export type AirportQueries = ReturnType<typeof createAirportQueries>;

/** The questions that the airport tables answer, prepared once for a connection. */
export function createAirportQueries(connection: SqliteConnection, logger: Pick<Logger, 'data'>) {
  // Pages continue after the last identifier instead of using an offset, so a late page costs no
  // more than an early one. That needs the ORDER BY on the same column. The table and condition
  // become part of the SQL text and so must come from the code, while values are bound.
  const summaryPage = (table: AirportTable, condition = 'true') =>
    prepareQuery<SummaryRow, [after: string, limit: number]>(
      connection,
      `SELECT icao, icao_code, iata_code, name, latitude, longitude, type, elevation, country,
              runway_count, longest_runway_m, primary_surface_type, max_stand_code
       FROM ${table} WHERE icao > ? AND ${condition} ORDER BY icao LIMIT ?`,
      { asTuples: true },
    );
  const byIcao = <Row>(table: AirportTable, columns: string) =>
    prepareQuery<Row, [icao: string]>(connection, `SELECT ${columns} FROM ${table} WHERE icao = ?`);

  // The second query leaves out what the first returns, so an airport in both tables appears once,
  // in its custom form.
  const summaryPages = {
    custom: summaryPage('airports_custom'),
    others: summaryPage('airports', 'icao NOT IN (SELECT icao FROM airports_custom)'),
  };
  // BETWEEN includes both ends and needs the smaller bound first; with minLon above maxLon no row
  // matches.
  const locations = prepareQuery<
    AirportLocation,
    [minLat: number, maxLat: number, minLon: number, maxLon: number]
  >(
    connection,
    `SELECT icao, name, latitude, longitude FROM airports
     WHERE latitude BETWEEN ? AND ? AND longitude BETWEEN ? AND ?`,
  );
  const names = byIcao<{ name: string }>('airports', 'name');
  const codes = byIcao<AirportCodes>('airports', 'icao_code AS icaoCode, faa_code AS faaCode');
  const byIcaoCode = prepareQuery<{ icao: string }, [code: string]>(
    connection,
    'SELECT icao FROM airports WHERE icao_code = ?',
  );
  const sourceFiles = {
    all: byIcao<{ sourceFile: string | null }>('airports', 'source_file AS sourceFile'),
    custom: byIcao<{ sourceFile: string | null }>('airports_custom', 'source_file AS sourceFile'),
  };
  // A missing source file becomes an empty text, so the field is a string in any row found.
  const data = byIcao<RawAirportData>('airports', "data, coalesce(source_file, '') AS sourceFile");
  const position = byIcao<{ latitude: number; longitude: number; elevation: number | null }>(
    'airports',
    'latitude, longitude, elevation',
  );
  const countries = prepareQuery<{ country: string | null }>(
    connection,
    'SELECT DISTINCT country FROM airports',
  );
  // Counts the files recorded for Custom Scenery: the scanner's own row is not a file, and paths
  // with Global Scenery in them belong to the simulator.
  const packs = prepareQuery<{ count: number }>(
    connection,
    `SELECT count(*) AS count FROM apt_file_meta
     WHERE path <> '${SCANNER_ROW}' AND path NOT LIKE '%Global Scenery%'`,
  );
  /**
   * Most identifiers are written in capitals alone, and asked for in any. Where the simulator has a
   * code of its own, the official one finds the airport too.
   */
  function asListed<Row>(query: Query<Row, [icao: string]>, icao: string): Row | null {
    const code = icao.toUpperCase();
    // The spelling as given comes first, so an identifier with small letters in it can still be
    // found. For 'eddb' the first query fails and the one for 'EDDB' finds it.
    const found = query.first(icao) ?? query.first(code);
    if (found) return found;
    const listed = byIcaoCode.first(code);
    // The official code leads to the airport's own identifier, and the query runs again with that.
    // It may still find nothing, as when the query is about Custom Scenery and the airport is not
    // in that table.
    return listed && query.first(listed.icao);
  }

  const countAirports = prepareCount(connection, 'airports');
  const countCustomAirports = prepareCount(connection, 'airports_custom');

  return {
    countAirports,
    countCustomAirports,

    /**
     * All airports, a Custom Scenery one in place of the simulator's. Others get their turn in
     * between.
     */
    async getAirportSummaries(hasProcedures: (code: string) => boolean): Promise<AirportSummary[]> {
      const summaries: AirportSummary[] = [];
      for (const [pages, isCustom] of [
        [summaryPages.custom, true],
        [summaryPages.others, false],
      ] as const) {
        for (let page = pages.all('', SUMMARY_PAGE); page.length > 0; ) {
          for (const row of page) {
            // Procedures are asked for by the official code where the airport has one, otherwise
            // by its identifier.
            summaries.push(toSummary(row, isCustom, hasProcedures(row[1] ?? row[0])));
          }
          // Each page is read synchronously, so this pause is what lets other work run before the
          // next one.
          await nextTurn();
          // The last summary belongs to the page just read, so its identifier is where the next
          // one starts. With 12,000 rows the pages hold 5,000, 5,000 and 2,000, and a fourth,
          // empty one ends the loop.
          page = pages.all(summaries.at(-1)?.icao ?? '', SUMMARY_PAGE);
        }
      }
      return summaries;
    },

    selectAirportsInBounds: locations.all,
    // An empty name counts as none, so the caller gets null for it as for an unlisted airport.
    lookupAirportName: (icao: string): string | null => asListed(names, icao)?.name || null,
    /** Null for an airport that is not listed. */
    getAirportCodes: (icao: string): AirportCodes | null => asListed(codes, icao),

    getAirportData: (icao: string): RawAirportData | null => {
      const found = asListed(data, icao);
      // An airport that is listed without data gives null as well.
      return found?.data ? found : null;
    },
    getAirportCoordinates(icao: string): { latitude: number; longitude: number } | null {
      // Picks out the two coordinates, as the shared query also returns the elevation.
      const found = asListed(position, icao);
      return found && { latitude: found.latitude, longitude: found.longitude };
    },
    getAirportElevation: (icao: string): number | null =>
      asListed(position, icao)?.elevation ?? null,

    getAirportScenerySource(icao: string | null): AirportScenerySource {
      if (!icao) return UNKNOWN_SOURCE;
      try {
        // Custom Scenery must be asked first: the general table can list the same airport, which
        // would then count as a default one.
        const custom = asListed(sourceFiles.custom, icao);
        if (custom) return { source: 'custom', pack: packFromSourceFile(custom.sourceFile) };
        const found = asListed(sourceFiles.all, icao);
        return found
          ? { source: 'default', pack: packFromSourceFile(found.sourceFile) }
          : UNKNOWN_SOURCE;
      } catch (error) {
        // A failed lookup is logged and answered as unknown, so the caller needs no error handling
        // for it.
        logger.data.warn(`Could not look up the scenery source of ${icao}`, error);
        return UNKNOWN_SOURCE;
      }
    },

    // Countries that are null show up together as 'N/A', while empty ones are left out. The sort
    // goes by character code and not by the rules of a language.
    selectDistinctCountries: (): string[] =>
      countries
        .all()
        .map(({ country }) => country ?? UNKNOWN_COUNTRY)
        .filter((country) => country !== '')
        .sort(),

    /** What a sync found, as long as its airports are still valid. */
    airportBreakdownFromCache(): AirportSourceBreakdown {
      const customScenery = countCustomAirports();
      // The subtraction counts on the general table holding the custom airports too: 36,000 in all
      // with 1,200 custom ones leaves 34,800.
      const globalAirports = countAirports() - customScenery;
      const customSceneryPacks = packs.first()?.count ?? 0;
      logger.data.info(
        `Airport breakdown from cache: ${globalAirports} Global, ${customScenery} Custom (${customSceneryPacks} packs)`,
      );
      return { globalAirports, customScenery, customSceneryPacks };
    },
  };
}

/**
 * Declared below its users, which works because they run after the module has loaded.
 */
const UNKNOWN_SOURCE: AirportScenerySource = { source: 'unknown', pack: null };

/** The folder that holds `Earth nav data/apt.dat`. */
function packFromSourceFile(path: string | null): string | null {
  // Both kinds of slash separate folders. 'Custom Scenery/My Airport/Earth nav data/apt.dat' has
  // four parts, and the third from the end is 'My Airport'; a path with fewer than three parts
  // gives null.
  return (
    (path ?? '')
      .split(/[\\/]+/)
      .filter(Boolean)
      .at(-3) ?? null
  );
}

/**
 * An unknown elevation or number of runways becomes 0 and an unknown country an empty text, so
 * these cannot be told from real zeros later. The longest runway and the stand code stay null.
 */
const toSummary = (
  [
    icao,
    icaoCode,
    iataCode,
    name,
    latitude,
    longitude,
    type,
    elevation,
    country,
    runwayCount,
    longestRunwayM,
    surface,
    maxStandCode,
  ]: SummaryRow,
  isCustom: boolean,
  hasProcedures: boolean,
): AirportSummary => ({
  icao,
  icaoCode,
  iataCode,
  name,
  latitude,
  longitude,
  type,
  isCustom,
  runwayCount: runwayCount ?? 0,
  longestRunwayM,
  surfaceType: surfaceTypeOf(surface),
  elevation: elevation ?? 0,
  country: country ?? '',
  hasProcedures,
  maxStandCode,
});
