/*
 * Answers the FAA's addresses for the chart list, the single charts and the zipped procedures.
 * What a pattern captures becomes the arguments of its handler, and the content is made anew for
 * each request.
 */
import { currentAiracCycle } from '@common/nav/airac';
import type { ServiceRoute } from '../answers';
import { zipArchive } from '../zipArchive';
import { CHARTS, chartListFile } from './chartList';
import { drawChart } from './chartPdf';
import { cifpFile } from './cifpFile';

export const faaRoutes: ServiceRoute[] = [
  [
    /^aeronav\.faa\.gov\/d-tpp\/(\d{4})\/xml_data\/d-tpp_Metafile\.xml$/,
    (cycle = '') => ({ type: 'text/xml', content: chartListFile(cycle) }),
  ],
  [
    /^aeronav\.faa\.gov\/d-tpp\/\d{4}\/(.*)$/,
    (pdf) => {
      // The chart pattern fits the address of the list too, but no chart has that name, so it
      // would give null here.
      const chart = CHARTS.find((one) => one.pdf === pdf);
      return chart ? { type: 'application/pdf', content: drawChart(chart) } : null;
    },
  ],
  [
    /^aeronav\.faa\.gov\/Upload_313-d\/cifp\/CIFP_(\d\d)(\d\d)(\d\d)\.zip$/,
    (year, month, day) => {
      // The name holds year, month and day: 260122 is read as 2026-01-22, midnight UTC, and the
      // cycle is worked out from that.
      const cycle = currentAiracCycle(Date.parse(`20${year}-${month}-${day}`));
      return { type: 'application/zip', content: zipArchive({ FAACIFP18: cifpFile(cycle) }) };
    },
  ],
];
