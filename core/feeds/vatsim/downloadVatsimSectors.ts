/*
 * Fetches the files of both projects side by side and returns their raw texts with the version of
 * each. VATSpy needs an index first, which names the commit and the two files; SimAware needs the
 * redirect of its latest release. `dataOf` turns a failed answer into an exception, so one failure
 * fails the whole download and no half set gets out.
 */
import type { Fetched } from '@common/feeds/fetched';
import type { HttpClient } from '@core/http/proxyFetch';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import type { VatsimSectorFiles } from './buildVatsimSectors';

export interface SectorDownloadDeps {
  http: Pick<HttpClient, 'fetchJson' | 'proxyFetch' | 'findRedirect'>;
  logger: Pick<Logger, 'main'>;
}

const MAP_DATA = `${SERVICES.vatsimMapData}/api/map_data/`;
const LATEST_TRACONS = `${SERVICES.simawareTracons}/releases/latest/download/TRACONBoundaries.geojson`;

/**
 * The two addresses are requested just as the index gives them, hence the check that they are
 * https.
 */
const mapDataIndex = z.object({
  current_commit_hash: z.string(),
  vatspy_dat_url: z.url({ protocol: /^https$/ }),
  fir_boundaries_geojson_url: z.url({ protocol: /^https$/ }),
});

/** Downloads the latest files of the two projects that map VATSIM's airspace. */
export async function downloadVatsimSectors({
  http,
  logger,
}: SectorDownloadDeps): Promise<VatsimSectorFiles> {
  const fetchSectorText = async (address: string) =>
    dataOf(address, await http.proxyFetch(address));

  async function downloadVatspy() {
    logger.main.info('Downloading VATSpy sector bundle');
    const index = dataOf(MAP_DATA, await http.fetchJson(MAP_DATA, mapDataIndex));
    const [vatspyText, boundaries] = await Promise.all([
      fetchSectorText(index.vatspy_dat_url),
      fetchSectorText(index.fir_boundaries_geojson_url),
    ]);
    return { vatspyVersion: index.current_commit_hash, vatspyText, boundaries };
  }

  /** Only the address that the latest release leads to names it. */
  async function downloadSimaware() {
    const location = dataOf(LATEST_TRACONS, await http.findRedirect(LATEST_TRACONS));
    // An address with `/releases/download/v1.4.2/` gives "v1.4.2"; one without that part gives
    // "unknown", and the download goes on.
    const [, release = 'unknown'] = /\/releases\/download\/([^/]+)/.exec(location) ?? [];
    const simawareVersion = decodeURIComponent(release);
    logger.main.info(`Downloading SimAware TRACON ${simawareVersion}`);
    // Fetched from the address already found, so that the text belongs to the release just named
    // even if a newer one appears meanwhile.
    return { simawareVersion, tracons: await fetchSectorText(location) };
  }

  const [vatspy, simaware] = await Promise.all([downloadVatspy(), downloadSimaware()]);
  return { ...vatspy, ...simaware };
}

function dataOf<Data>(address: string, { data, error }: Fetched<Data>): Data {
  if (error !== null || data === null) throw new Error(`${error} for ${address}`);
  return data;
}
