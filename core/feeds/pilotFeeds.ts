import { isPlainObject } from '@common/collections/isPlainObject';
import type { Fetched } from '@common/feeds/fetched';
import type { IvaoFeed } from '@common/feeds/ivaoFeed';
import type { VatsimFeed } from '@common/feeds/vatsimFeed';
import type { WindsAloftPoint } from '@common/plan/windsAloft';
import { parseJson } from '@common/text/parseJson';
import type { ProxyFetch } from '@core/http/proxyFetch';
import { SERVICES } from '@core/http/services';

/** The pressure levels that the planner reads. */
const WIND_LEVELS_HPA = [850, 700, 500, 400, 300, 250, 200, 150];
/** A station's name may be the beginning of many. */
const REPORT_LIMITS = { maxBytes: 1024 * 1024 };
const ALL_REPORTS_LIMITS = { maxBytes: 16 * 1024 * 1024 };
const FORECAST_LIMITS = { timeoutMs: 10_000, maxBytes: 4 * 1024 * 1024 };

export type PilotFeeds = ReturnType<typeof createPilotFeeds>;

/** Weather, online networks and the Scenery Gateway: asked anew every time, answered as they are. */
export function createPilotFeeds(proxyFetch: ProxyFetch) {
  const { aviationWeather, vatsimData, vatsimMetar, ivao } = SERVICES;
  const gateway = `${SERVICES.sceneryGateway}/apiv1`;

  /** What is in the feed is the network's word: the page reads it as one reads a stranger's. */
  async function fetchFeed<Feed>(address: string, network: string): Promise<Fetched<Feed>> {
    const answer = await proxyFetch(address);
    if (answer.error || answer.data === null) return { ...answer, data: null };
    const feed = parseJson(answer.data);
    return isPlainObject(feed)
      ? { data: feed as Feed, error: null }
      : { data: null, error: `Failed to parse ${network} data` };
  }

  return {
    metar: (icao: string) =>
      proxyFetch(`${aviationWeather}/api/data/metar?ids=${icao}&format=raw`, REPORT_LIMITS),
    taf: (icao: string) =>
      proxyFetch(`${aviationWeather}/api/data/taf?ids=${icao}&format=raw`, REPORT_LIMITS),
    windsAloft: (points: WindsAloftPoint[]) =>
      proxyFetch(buildWindsAloftUrl(points), FORECAST_LIMITS),

    vatsimMetar: (icao: string) => proxyFetch(`${vatsimMetar}/${icao}`, REPORT_LIMITS),
    allVatsimMetars: () => proxyFetch(`${vatsimMetar}/metar.php?id=all`, ALL_REPORTS_LIMITS),
    vatsimData: () => fetchFeed<VatsimFeed>(`${vatsimData}/v3/vatsim-data.json`, 'VATSIM'),
    ivaoData: () => fetchFeed<IvaoFeed>(`${ivao}/v2/tracker/whazzup`, 'IVAO'),

    gatewayReleases: () => proxyFetch(`${gateway}/releases`),
    gatewayRelease: (version: string) => proxyFetch(`${gateway}/release/${version}`),
    gatewayAirport: (icao: string) => proxyFetch(`${gateway}/airport/${icao}`),
    gatewayScenery: (sceneryId: number) => proxyFetch(`${gateway}/scenery/${sceneryId}`),
  };
}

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
