/*
 * Passes requests for FAA charts, their PDFs and their download on to the chart services. The
 * handlers hold no state and only bring the arguments into the expected type.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import type { createFaaChartPdfs } from '@core/navdata/feeds/faa/faaChartPdfs';
import type { FaaData } from '@core/navdata/feeds/faa/faaData';

interface FaaChartOperationDeps {
  faaData: FaaData;
  getFaaChartPdf: ReturnType<typeof createFaaChartPdfs>;
}

/** The FAA's charts of airports in the United States. */
export function registerFaaChartOperations(
  registry: OperationRegistry,
  { faaData, getFaaChartPdf }: FaaChartOperationDeps,
): void {
  registry.handle('nav:getFaaChartStatus', () => faaData.getStatus());
  // Anything but a text gets null without a lookup.
  registry.handle('nav:getFaaCharts', (_context, icao) =>
    typeof icao === 'string' ? faaData.getCharts(icao) : null,
  );
  registry.handle('nav:getFaaChartPdf', (_context, url) => getFaaChartPdf(String(url)));
  // Only `true` itself turns the download on, so 1 or `"true"` turns it off.
  registry.handle('nav:setFaaChartDownload', (_context, isOn) =>
    faaData.setDownload(isOn === true),
  );
  registry.handle('nav:downloadFaaCharts', () => faaData.downloadNow());
}
