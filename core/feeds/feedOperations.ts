/*
 * Ties the names of operations to the functions that answer them. Where a call brings arguments, a
 * schema checks and rewrites them first, and the handler works with the result. A call that fails
 * its check gets the fixed answer given beside the handler, in the shape of a failed fetch, so a
 * caller deals with both in one way.
 */
import type { FindAirportCodes } from '@common/airports/airport';
import type { Fetched } from '@common/feeds/fetched';
import { airportIdent, latitude, longitude, sceneryId } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { PilotFeeds } from './pilotFeeds';
import { downloadFmsFile } from './simbrief/downloadFmsFile';
import { fetchLatestBriefing } from './simbrief/latestBriefing';
import type { VatsimSectors } from './vatsim/vatsimSectors';

interface FeedOperationDeps {
  http: HttpClient;
  pilotFeeds: PilotFeeds;
  vatsimSectors: VatsimSectors;
  getAirportCodes: FindAirportCodes;
  logger: Logger;
}

/**
 * Unlike `station` below it doesn't translate the code: the Scenery Gateway is asked for the
 * airport under the code that came in.
 */
const airport = z.tuple([airportIdent]);
/**
 * Two or three numbers: '12.1' and '12.1.4' pass, '12' and '12.x' don't. The text goes into the
 * path of an address unescaped, so the pattern has to cover it from beginning to end.
 */
const simulatorVersion = z.string().regex(/^\d+\.\d+(\.\d+)?$/);
/**
 * The points of a call travel in a single address, which is why their number has an upper bound.
 */
const windPoints = z.array(z.object({ latitude, longitude })).min(1).max(20);

/** Which of its texts is wrong is for the download to say. */
const anyText = z.string().catch('');
/**
 * A field that is missing or no text becomes '', which the download refuses with its own message.
 * Only a request that is no object at all gets the fixed answer of the operation.
 */
const fmsDownload = z.object({ url: anyText, targetDir: anyText, filename: anyText });

const refusal = (error: string): { answer: Fetched } => ({ answer: { data: null, error } });
const NO_AIRPORT = refusal('Invalid ICAO code');

/** What pilots ask of outside services: weather, online networks, briefings and sceneries. */
export function registerFeedOperations(
  { handle }: Registrar,
  { http, pilotFeeds, vatsimSectors, getAirportCodes, logger }: FeedOperationDeps,
): void {
  // Swaps a code of the simulator's own for the ICAO code, such as XDK0001 for EKZH. An airport
  // that is unknown, or has no ICAO code, keeps the code it came with.
  const station = z.tuple([
    airportIdent.transform((icao) => getAirportCodes(icao)?.icaoCode ?? icao),
  ]);
  handle('fetch-metar', station, ([code]) => pilotFeeds.metar(code), NO_AIRPORT);
  handle('fetch-taf', station, ([code]) => pilotFeeds.taf(code), NO_AIRPORT);
  handle('fetch-vatsim-metar', station, ([code]) => pilotFeeds.vatsimMetar(code), NO_AIRPORT);
  handle('fetch-vatsim-metars-all', pilotFeeds.allVatsimMetars);
  handle('fetch-vatsim-data', pilotFeeds.vatsimData);
  handle('fetch-ivao-data', pilotFeeds.ivaoData);
  handle(
    'performance:windsAloft',
    z.tuple([windPoints]),
    ([points]) => pilotFeeds.windsAloft(points),
    refusal('Invalid points'),
  );

  handle('fetch-gateway-releases', pilotFeeds.gatewayReleases);
  handle(
    'fetch-gateway-release-packs',
    z.tuple([simulatorVersion]),
    ([version]) => pilotFeeds.gatewayRelease(version),
    refusal('Invalid version format'),
  );
  handle('fetch-gateway-airport', airport, ([icao]) => pilotFeeds.gatewayAirport(icao), NO_AIRPORT);
  handle(
    'fetch-gateway-scenery',
    z.tuple([sceneryId]),
    ([id]) => pilotFeeds.gatewayScenery(id),
    refusal('Invalid scenery ID'),
  );

  handle('vatsim-sectors:getData', vatsimSectors.getVatsimSectorData);
  handle('vatsim-sectors:getStatus', vatsimSectors.getVatsimSectorStatus);
  handle('vatsim-sectors:refresh', vatsimSectors.refreshVatsimSectors);
  handle('vatsim-sectors:clearCache', vatsimSectors.clearVatsimSectorCache);

  // What is no user name is a typing error of the pilot's, and answered as such.
  handle('simbrief:fetchLatest', z.tuple([anyText]), ([user]) =>
    fetchLatestBriefing(user, { ...http, logger }),
  );
  handle(
    'simbrief:downloadFmsFile',
    z.tuple([fmsDownload]),
    ([request]) => downloadFmsFile(request, { ...http, logger }),
    { answer: { success: false, error: 'Invalid URL' } },
  );
}
