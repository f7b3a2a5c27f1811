/*
 * Joins two FAA downloads, the chart list and the helicopter procedures, behind one switch in the
 * settings. They share the clock, the logger and the change callback, but each has its own cache
 * file, failure and pause. A request for charts answers from what is held and at most starts a
 * download in the background, so callers learn of newer data through onChanged and ask again.
 */
import type { FindAirportCodes } from '@common/airports/airport';
import { airacCycleDates } from '@common/nav/airac';
import type { FaaChartList, FaaChartStatus } from '@common/nav/faaCharts';
import type { ConfigStore } from '@core/config/configStore';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { faaChartPdfUrl } from './faaAddresses';
import { faaChartList } from './faaChartList';
import { createFaaCycleData } from './faaCycleData';
import { faaHelicopterProcedures } from './faaHelicopterProcedures';

interface FaaDataDeps {
  http: HttpClient;
  config: Pick<
    ConfigStore,
    | 'readFaaChartDownload'
    | 'writeFaaChartDownload'
    | 'getFaaChartsCachePath'
    | 'getFaaCopterProceduresCachePath'
  >;
  getAirportCodes: FindAirportCodes;
  /** A download has ended, well or not, or the data are gone. */
  onChanged: () => void;
  logger: Logger;
  now?: () => number;
}

export type FaaData = ReturnType<typeof createFaaData>;

/** What the FAA publishes of airports in the United States, while the pilot wants it downloaded. */
export function createFaaData({
  http,
  config,
  getAirportCodes,
  onChanged,
  logger,
  now = Date.now,
}: FaaDataDeps) {
  // Passed on as a function and called anew at each use, so that a change of the setting counts at
  // once.
  const isEnabled = config.readFaaChartDownload;
  const deps = { isEnabled, onChanged, logger, now };
  const charts = createFaaCycleData(faaChartList(http.proxyFetch), {
    ...deps,
    cacheFile: config.getFaaChartsCachePath(),
  });
  const procedures = createFaaCycleData(faaHelicopterProcedures(http.proxyDownload), {
    ...deps,
    cacheFile: config.getFaaCopterProceduresCachePath(),
  });

  /** When the cycle ends, and whether it has. */
  function validity(cycle: string | null) {
    // Null without a cycle or without dates for it, and then nothing counts as expired. Cycle 2601
    // gives 2026-02-19T00:00:00.000Z and is expired from that very instant.
    const validUntil = (cycle && airacCycleDates(cycle)?.expirationDate) || null;
    return { validUntil, expired: validUntil !== null && now() >= Date.parse(validUntil) };
  }

  function refreshChartsIfDue(icao: string): void {
    // Airports elsewhere never cause a download. KZHH passes by its form, XUS0001 only if the
    // lookup knows an FAA code for it.
    if (isUsFaaAirport(icao) || getAirportCodes(icao)?.faaCode) charts.refreshIfDue();
  }

  function getStatus(): FaaChartStatus {
    const { cycle, ...download } = charts.status();
    return {
      enabled: isEnabled(),
      source: charts.current() ? 'download' : 'none',
      cycle,
      ...validity(cycle),
      ...download,
      procedures: { ...procedures.status(), fixCount: procedures.current()?.fixes.length ?? 0 },
    };
  }

  return {
    charts: { current: charts.current, refreshIfDue: refreshChartsIfDue },
    procedures: { current: procedures.current, refreshIfDue: procedures.refreshIfDue },
    getStatus,

    getCharts(airport: string): FaaChartList | null {
      const icao = airport.trim().toUpperCase();
      refreshChartsIfDue(icao);
      // With no data held, the defaults lead to the null below.
      const { cycle = null, charts: lists = {} } = charts.current() ?? {};
      const { icaoCode, faaCode } = getAirportCodes(icao) ?? {};
      // The code as asked for comes first, then the ICAO code, then the FAA's; the first that has
      // a list wins.
      const list = [icao, icaoCode, faaCode].map((code) => code && lists[code]).find(Boolean);
      if (!cycle || !list) return null;
      return {
        cycle,
        expired: validity(cycle).expired,
        charts: list.map(([code, name, pdf, overlay]) => ({
          code,
          name,
          url: faaChartPdfUrl(cycle, pdf),
          overlay,
        })),
      };
    },

    setDownload(isOn: boolean): FaaChartStatus {
      // Saving comes first: if it fails, the downloads stay on and the data are kept.
      if (config.writeFaaChartDownload(isOn) && !isOn) {
        charts.clear();
        procedures.clear();
      }
      return getStatus();
    },

    /** At once, however lately a download has failed. */
    async downloadNow(): Promise<FaaChartStatus> {
      // Both run side by side, and one that is already running is joined instead of started again.
      if (isEnabled()) await Promise.all([charts.download(), procedures.download()]);
      return getStatus();
    },
  };
}

/** Small fields have the three letters and digits of the FAA alone. */
const isUsFaaAirport = (icao: string): boolean =>
  /^(K[A-Z0-9]{3}|P[AFOPHGWM][A-Z0-9]{2}|T[JI][A-Z0-9]{2}|[A-Z0-9]{3})$/.test(icao);
