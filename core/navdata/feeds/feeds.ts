/*
 * Builds the FAA and VATSIM feeds from one set of dependencies and returns them together. The FAA
 * data object is made first, because the procedure source reads from that same object. Changes in
 * the FAA data and the sectors are passed on as broadcasts.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { ConfigStore } from '@core/config/configStore';
import type { Fetch } from '@core/http/outsideFetch';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { createFaaChartPdfs } from './faa/faaChartPdfs';
import { createFaaData } from './faa/faaData';
import { createFaaProcedureSource } from './faa/faaProcedureSource';
import { createVatsimSectors } from './vatsim/vatsimSectors';

interface FeedDeps {
  fetch: Fetch;
  http: HttpClient;
  config: ConfigStore;
  userDataFolder: string;
  appVersion: string;
  broadcast: OperationRegistry['broadcast'];
  logger: Logger;
}

/** What is downloaded from outside services and kept for a while. */
export function createFeeds(deps: FeedDeps) {
  // Only these four are needed by name here; createFaaData and createVatsimSectors receive all of
  // deps, each with its own callback added.
  const { http, config, broadcast, logger } = deps;
  const faaData = createFaaData({
    ...deps,
    onChanged: () => broadcast('nav:faaChartsUpdated'),
  });
  return {
    faaData,
    faaProcedures: createFaaProcedureSource(faaData),
    getFaaChartPdf: createFaaChartPdfs({
      cacheDir: config.getFaaChartPdfDir(),
      proxyDownload: http.proxyDownload,
      logger,
    }),
    vatsimSectors: createVatsimSectors({
      ...deps,
      onUpdated: () => broadcast('vatsim-sectors:updated'),
    }),
  };
}
