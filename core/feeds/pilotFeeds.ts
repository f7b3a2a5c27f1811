/*
 * Builds the addresses of the outside services and asks them through the HTTP client that it is
 * given. Reports, network feeds and the rest take different paths: reports are checked for being
 * plain text, network feeds are parsed by their schemas, and the others are passed on as they
 * came. Failures come back as an `error` beside `data: null`.
 */
import type { Fetched } from '@common/feeds/fetched';
import type { WindsAloftPoint } from '@common/plan/windsAloft';
import type { HttpClient } from '@core/http/proxyFetch';
import { createRecordLists } from '@core/http/recordLists';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';
import type { ZodType } from 'zod';
import { ivaoFeedSchema } from './networks/ivaoFeedSchema';
import { vatsimFeedSchema } from './networks/vatsimFeedSchema';
import { shareAnswer } from './shareAnswer';

/** The pressure levels that the planner reads. */
const WIND_LEVELS_HPA = [850, 700, 500, 400, 300, 250, 200, 150];
/** A station's name may be the beginning of many. */
const REPORT_LIMITS = { maxBytes: 1024 * 1024 };
/**
 * The reports of all stations come in one text, so it may be sixteen times as large as that of a
 * single station.
 */
const ALL_REPORTS_LIMITS = { maxBytes: 16 * 1024 * 1024 };
const FORECAST_LIMITS = { timeoutMs: 10_000, maxBytes: 4 * 1024 * 1024 };

export type PilotFeeds = ReturnType<typeof createPilotFeeds>;

/** Weather, online networks and the Scenery Gateway. All but whole networks are asked anew every time. */
export function createPilotFeeds(
  { proxyFetch, fetchJson }: Pick<HttpClient, 'proxyFetch' | 'fetchJson'>,
  logger: Pick<Logger, 'main'>,
) {
  const { aviationWeather, vatsimData, vatsimMetar, ivao } = SERVICES;
  const gateway = `${SERVICES.sceneryGateway}/apiv1`;
  // The schemas are built once and serve every later fetch, and both networks use the same
  // `listOf`.
  const listOf = createRecordLists(logger);
  const vatsimFeed = vatsimFeedSchema(listOf);
  const ivaoFeed = ivaoFeedSchema(listOf);

  async function fetchNetwork<Feed>(
    name: string,
    address: string,
    schema: ZodType<Feed>,
  ): Promise<Fetched<Feed>> {
    const answer = await fetchJson(address, schema);
    // An error in spite of status 200 means that the answer arrived but couldn't be read. A 503 or
    // a timeout keeps its own message.
    const isUnreadable = answer.error !== null && answer.statusCode === 200;
    return isUnreadable ? { data: null, error: `Failed to parse ${name} data` } : answer;
  }

  /** Reports are plain text: a page comes from a network that one has to sign in to first. */
  async function fetchReports(address: string, limits = REPORT_LIMITS): Promise<Fetched> {
    const answer = await proxyFetch(address, limits);
    // A page begins with `<`, perhaps after blanks. Missing data counts as '', which is no page.
    const isPage = /^\s*</.test(answer.data ?? '');
    // The error of the request goes first: a 503 that brings a page stays 'HTTP 503'.
    const error = answer.error ?? (isPage ? 'Not a weather report' : null);
    // Tested by the error and not by the data, so an empty report stays ''.
    return { ...answer, data: error ? null : answer.data, error };
  }

  // `shareAnswer` is called once for each shared feed, here. The sharing therefore holds among
  // those who use this one object; a second `createPilotFeeds` would ask for itself.
  return {
    metar: (icao: string) =>
      fetchReports(`${aviationWeather}/api/data/metar?ids=${icao}&format=raw`),
    taf: (icao: string) => fetchReports(`${aviationWeather}/api/data/taf?ids=${icao}&format=raw`),
    windsAloft: (points: WindsAloftPoint[]) =>
      proxyFetch(buildWindsAloftUrl(points), FORECAST_LIMITS),

    vatsimMetar: (icao: string) => fetchReports(`${vatsimMetar}/${icao}`),
    allVatsimMetars: shareAnswer(() =>
      fetchReports(`${vatsimMetar}/metar.php?id=all`, ALL_REPORTS_LIMITS),
    ),
    vatsimData: shareAnswer(() =>
      fetchNetwork('VATSIM', `${vatsimData}/v3/vatsim-data.json`, vatsimFeed),
    ),
    ivaoData: shareAnswer(() => fetchNetwork('IVAO', `${ivao}/v2/tracker/whazzup`, ivaoFeed)),

    gatewayReleases: () => proxyFetch(`${gateway}/releases`),
    gatewayRelease: (version: string) => proxyFetch(`${gateway}/release/${version}`),
    gatewayAirport: (icao: string) => proxyFetch(`${gateway}/airport/${icao}`),
    gatewayScenery: (sceneryId: number) => proxyFetch(`${gateway}/scenery/${sceneryId}`),
  };
}

/**
 * Latitudes and longitudes go out as two lists in the same order, so the nth of one belongs to the
 * nth of the other. Two decimals are kept: 56.354 is sent as 56.35. Eight levels with speed and
 * direction make 16 hourly fields.
 */
function buildWindsAloftUrl(points: WindsAloftPoint[]): string {
  const query = new URLSearchParams({
    latitude: points.map(({ latitude }) => latitude.toFixed(2)).join(),
    longitude: points.map(({ longitude }) => longitude.toFixed(2)).join(),
    hourly: WIND_LEVELS_HPA.flatMap((level) => [
      `wind_speed_${level}hPa`,
      `wind_direction_${level}hPa`,
    ]).join(),
    wind_speed_unit: 'kn',
    timezone: 'GMT',
    forecast_days: '2',
  });
  return `${SERVICES.windsAloft}/v1/forecast?${query}`;
}
