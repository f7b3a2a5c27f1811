import type { Fetch } from '@core/http/outsideFetch';
import { SERVICES } from '@core/http/services';
import type { Logger } from '@core/logging/logger';
import type { VatsimSectorFiles } from './buildVatsimSectors';

export interface SectorDownloadDeps {
  fetch: Fetch;
  appVersion: string;
  logger: Pick<Logger, 'main'>;
}

const MAP_DATA = `${SERVICES.vatsimMapData}/api/map_data/`;
const LATEST_TRACONS = `${SERVICES.simawareTracons}/releases/latest/download/TRACONBoundaries.geojson`;
const TIMEOUT_MS = 15_000;

/** Downloads the latest files of the two projects that map VATSIM's airspace. */
export async function downloadVatsimSectors({
  fetch,
  appVersion,
  logger,
}: SectorDownloadDeps): Promise<VatsimSectorFiles> {
  const request = (address: string, redirect?: RequestRedirect) =>
    fetch(address, {
      headers: { 'User-Agent': `Corvane/${appVersion}` },
      signal: AbortSignal.timeout(TIMEOUT_MS),
      redirect,
    });

  async function fetchSectorText(address: string): Promise<string> {
    const response = await request(address);
    if (!response.ok) throw new Error(`HTTP ${response.status} for ${address}`);
    return response.text();
  }

  async function downloadVatspy() {
    logger.main.info('Downloading VATSpy sector bundle');
    const index = JSON.parse(await fetchSectorText(MAP_DATA));
    const [vatspyText, boundaries] = await Promise.all([
      fetchSectorText(index.vatspy_dat_url),
      fetchSectorText(index.fir_boundaries_geojson_url),
    ]);
    return { vatspyVersion: String(index.current_commit_hash), vatspyText, boundaries };
  }

  /** Only the address that the latest release leads to names it. */
  async function downloadSimaware() {
    const { status, headers } = await request(LATEST_TRACONS, 'manual');
    const location = headers.get('Location');
    if (!location) throw new Error(`HTTP ${status} for ${LATEST_TRACONS}`);
    const [, release = 'unknown'] = /\/releases\/download\/([^/]+)/.exec(location) ?? [];
    const simawareVersion = decodeURIComponent(release);
    logger.main.info(`Downloading SimAware TRACON ${simawareVersion}`);
    return { simawareVersion, tracons: await fetchSectorText(location) };
  }

  const [vatspy, simaware] = await Promise.all([downloadVatspy(), downloadSimaware()]);
  return { ...vatspy, ...simaware };
}
