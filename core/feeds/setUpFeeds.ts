/*
 * Creates the feeds, the VATSIM sectors and the FAA's data from one foundation and registers their
 * operations. It hands back what other parts use, with a `stop` for the one timer started here.
 */
import type { FindAirportCodes } from '@common/airports/airport';
import type { Foundation } from '@core/foundation';
import { createFaaChartPdfs } from './faa/faaChartPdfs';
import { createFaaData } from './faa/faaData';
import { createFaaProcedureSource } from './faa/faaProcedureSource';
import { registerFaaChartOperations } from './faaChartOperations';
import { registerFeedOperations } from './feedOperations';
import { createPilotFeeds } from './pilotFeeds';
import { createVatsimSectors } from './vatsim/vatsimSectors';

interface FeedNeeds {
  /** Services know no codes of the simulator's own. */
  getAirportCodes: FindAirportCodes;
}

const FAA_REFRESH_DELAY_MS = 10_000;

/** What outside services publish: weather, online networks, briefings, and the FAA's charts. */
export function setUpFeeds(foundation: Foundation, { getAirportCodes }: FeedNeeds) {
  const { http, config, registry, logger } = foundation;
  // The operations and the caller get this same object, so they also share its answers about whole
  // networks.
  const pilotFeeds = createPilotFeeds(http, logger);
  const vatsimSectors = createVatsimSectors({
    ...foundation,
    // Pages are told only that the sectors changed; the message carries no data.
    onUpdated: () => registry.broadcast('vatsim-sectors:updated'),
  });
  registerFeedOperations(registry, {
    ...{ http, pilotFeeds, vatsimSectors, logger },
    getAirportCodes,
  });

  const faaData = createFaaData({
    ...foundation,
    getAirportCodes,
    onChanged: () => registry.broadcast('nav:faaChartsUpdated'),
  });
  const getFaaChartPdf = createFaaChartPdfs({
    ...http,
    cacheDir: config.getFaaChartPdfDir(),
    logger,
  });
  registerFaaChartOperations(registry, { faaData, getFaaChartPdf });
  // The start itself has better things to do.
  const timer = setTimeout(faaData.procedures.refreshIfDue, FAA_REFRESH_DELAY_MS);

  return {
    pilotFeeds,
    vatsimSectors,
    faaProcedures: createFaaProcedureSource(faaData),
    // Calls off the first FAA refresh if it is still waiting. Once the timer has fired, this does
    // nothing.
    stop: () => clearTimeout(timer),
  };
}
