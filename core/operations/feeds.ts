/*
 * Binds the feed channels of the bridge to fetchers that share one proxied HTTP client. Airport
 * codes, wind points, versions and scenery ids arrive untyped and are checked here before a
 * fetcher sees them. A failed check is answered with a Fetched whose data is null, so a caller
 * reads refusals and fetch results in the same shape. The SimBrief calls leave the judging of
 * their argument to the functions they call.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { Fetched } from '@common/feeds/fetched';
import type { WindsAloftPoint } from '@common/plan/windsAloft';
import type { OperationRegistry } from '@core/bridge/registry';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { createPilotFeeds } from '@core/navdata/feeds/pilotFeeds';
import { downloadFmsFile } from '@core/navdata/feeds/simbrief/downloadFmsFile';
import { fetchLatestBriefing } from '@core/navdata/feeds/simbrief/latestBriefing';
import type { VatsimSectors } from '@core/navdata/feeds/vatsim/vatsimSectors';
import { isValidIcao, isValidSceneryId } from './checks';

interface FeedOperationDeps extends HttpClient {
  vatsimSectors: VatsimSectors;
  logger: Logger;
}

const MAX_WIND_POINTS = 20;

/** What pilots ask of outside services: weather, online networks, briefings and sceneries. */
export function registerFeedOperations(
  registry: OperationRegistry,
  { proxyFetch, proxyDownload, vatsimSectors, logger }: FeedOperationDeps,
): void {
  const feeds = createPilotFeeds(proxyFetch);
  // Wraps a fetcher by airport into a handler. The code is uppercased after the check, so a
  // fetcher gets one spelling of it.
  const ofAirport =
    (fetchReport: (icao: string) => Promise<Fetched>) => (_context: unknown, icao: unknown) =>
      isValidIcao(icao) ? fetchReport(icao.toUpperCase()) : refusal('Invalid ICAO code');

  registry.handle('fetch-metar', ofAirport(feeds.metar));
  registry.handle('fetch-taf', ofAirport(feeds.taf));
  registry.handle('fetch-vatsim-metar', ofAirport(feeds.vatsimMetar));
  registry.handle('fetch-vatsim-metars-all', () => feeds.allVatsimMetars());
  registry.handle('fetch-vatsim-data', () => feeds.vatsimData());
  registry.handle('fetch-ivao-data', () => feeds.ivaoData());
  registry.handle('performance:windsAloft', (_context, points) =>
    areWindPoints(points) ? feeds.windsAloft(points) : refusal('Invalid points'),
  );

  registry.handle('fetch-gateway-releases', () => feeds.gatewayReleases());
  // The pattern is anchored at both ends and wants two or three numbers: '12.1' and '12.1.4' pass,
  // '12' and '12.1-b1' are refused.
  registry.handle('fetch-gateway-release-packs', (_context, version) =>
    typeof version === 'string' && /^\d+\.\d+(\.\d+)?$/.test(version)
      ? feeds.gatewayRelease(version)
      : refusal('Invalid version format'),
  );
  registry.handle('fetch-gateway-airport', ofAirport(feeds.gatewayAirport));
  registry.handle('fetch-gateway-scenery', (_context, sceneryId) =>
    isValidSceneryId(sceneryId) ? feeds.gatewayScenery(sceneryId) : refusal('Invalid scenery ID'),
  );

  registry.handle('vatsim-sectors:getData', () => vatsimSectors.getVatsimSectorData());
  registry.handle('vatsim-sectors:getStatus', () => vatsimSectors.getVatsimSectorStatus());
  registry.handle('vatsim-sectors:refresh', () => vatsimSectors.refreshVatsimSectors());
  registry.handle('vatsim-sectors:clearCache', () => vatsimSectors.clearVatsimSectorCache());

  registry.handle('simbrief:fetchLatest', (_context, user) =>
    fetchLatestBriefing(user, { proxyFetch, logger }),
  );
  // Anything but a plain object becomes an empty request, so reading a field of it cannot throw on
  // null.
  registry.handle('simbrief:downloadFmsFile', (_context, request) =>
    downloadFmsFile(isPlainObject(request) ? request : {}, { proxyDownload, logger }),
  );
}

const refusal = (error: string): Fetched => ({ data: null, error });

/**
 * An empty list is refused, and so are 21 points, while 20 still pass. One bad point refuses the
 * whole list.
 */
const areWindPoints = (points: unknown): points is WindsAloftPoint[] =>
  Array.isArray(points) &&
  points.length > 0 &&
  points.length <= MAX_WIND_POINTS &&
  points.every(
    (point) =>
      isPlainObject(point) && isWithin(point.latitude, 90) && isWithin(point.longitude, 180),
  );

/**
 * The limit itself is allowed on both sides: with 90, both 90 and -90 pass and 90.5 fails. NaN
 * fails too, because it compares false with everything.
 */
const isWithin = (value: unknown, limit: number): boolean =>
  typeof value === 'number' && Math.abs(value) <= limit;
