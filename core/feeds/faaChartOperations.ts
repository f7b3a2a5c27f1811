/*
 * Connects the FAA chart functions to named operations of the bridge. Input is described by a
 * schema where an operation takes any, and the work itself is left to the feed and the PDF
 * function.
 */
import type { Registrar } from '@core/bridge/registry';
import { z } from 'zod';
import type { FaaChartPdfs } from './faa/faaChartPdfs';
import type { FaaData } from './faa/faaData';

interface FaaChartOperationDeps {
  faaData: FaaData;
  getFaaChartPdf: FaaChartPdfs;
}

/**
 * Arguments come as a list, hence a tuple even for one.
 */
const oneText = z.tuple([z.string()]);

/** The FAA's charts of airports in the United States. */
export function registerFaaChartOperations(
  { handle }: Registrar,
  { faaData, getFaaChartPdf }: FaaChartOperationDeps,
): void {
  handle('nav:getFaaChartStatus', faaData.getStatus);
  handle('nav:getFaaCharts', oneText, ([icao]) => faaData.getCharts(icao), { answer: null });
  handle('nav:getFaaChartPdf', oneText, ([url]) => getFaaChartPdf(url), {
    answer: { error: 'invalidUrl' },
  });
  handle('nav:setFaaChartDownload', z.tuple([z.boolean()]), ([isOn]) => faaData.setDownload(isOn));
  handle('nav:downloadFaaCharts', faaData.downloadNow);
}
