import { airacCycleDates } from '@common/nav/airac';
import { SERVICES } from '@core/http/services';

export const FAA_PDF_NAME = /^[\w-]+\.PDF$/i;

const CHARTS = `${SERVICES.faaCharts}/d-tpp/`;

export const faaChartListUrl = (cycle: string) => `${CHARTS}${cycle}/xml_data/d-tpp_Metafile.xml`;
export const faaChartPdfUrl = (cycle: string, pdf: string) => `${CHARTS}${cycle}/${pdf}`;

/** Null for every address that is not one of a chart. */
export function parseFaaChartPdfUrl(address: string): { cycle: string; pdf: string } | null {
  if (!address.startsWith(CHARTS)) return null;
  const [cycle = '', pdf = '', ...rest] = address.slice(CHARTS.length).split('/');
  return /^\d{4}$/.test(cycle) && FAA_PDF_NAME.test(pdf) && rest.length === 0
    ? { cycle, pdf }
    : null;
}

/** The archive has the date in its name on which the cycle begins. */
export function faaCifpArchiveUrl(cycle: string): string {
  const date = airacCycleDates(cycle)?.effectiveDate.slice(2, 10).replaceAll('-', '');
  return `${SERVICES.faaCifp}/Upload_313-d/cifp/CIFP_${date}.zip`;
}
