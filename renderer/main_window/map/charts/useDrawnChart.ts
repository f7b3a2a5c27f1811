import { rendererLogger } from '@app/logging/rendererLogger';
import { cachedAirportList } from '@app/queries/useAirportList';
import { type FaaChartPdf, useFaaChartPdf } from '@app/queries/useFaaCharts';
import { findAirport } from '@common/airports/findAirport';
import { toLonLat } from '@common/geo/position';
import { errorText } from '@common/text/errors';
import { useEffect, useState } from 'react';
import { type ChartInk, type DrawnChart, renderChartPdf } from './renderChartPdf';
import { type ChartOverlayError, useChartOverlayStore } from './useChartOverlayStore';

/** What came in place of a chart, or of half of it, may come right at the next try. */
const ERRORS: Record<Extract<FaaChartPdf, { error: string }>['error'], ChartOverlayError> = {
  network: 'network',
  invalid: 'network',
  missing: 'unavailable',
  invalidUrl: 'unavailable',
};

/**
 * The picture of the chart that shall lie on the map. While another is on its way, the one before
 * stays.
 */
export function useDrawnChart(ink: ChartInk): (DrawnChart & { url: string }) | null {
  const chart = useChartOverlayStore((state) => state.chart);
  const setError = useChartOverlayStore((state) => state.setError);
  const {
    data: answer,
    isError,
    dataUpdatedAt,
    errorUpdatedAt,
  } = useFaaChartPdf(chart?.url ?? null);
  const [drawn, setDrawn] = useState<(DrawnChart & { url: string }) | null>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the same answer again is an answer too
  useEffect(() => {
    if (!chart) setDrawn(null);
    if (!chart || (!answer && !isError)) return;
    const { url, icao } = chart;
    const fail = (error: ChartOverlayError) => {
      setDrawn(null);
      setError(url, error);
    };
    if (!answer || isError) return fail('network');
    if ('error' in answer) return fail(ERRORS[answer.error]);

    let isWanted = true;
    const airport = findAirport(cachedAirportList(), icao);
    renderChartPdf(answer.pdf, ink, airport ? toLonLat(airport) : null).then(
      (picture) => isWanted && setDrawn({ ...picture, url }),
      (error: unknown) => {
        if (!isWanted) return;
        rendererLogger.map.warn(`Chart overlay ${url} could not be drawn: ${errorText(error)}`);
        fail('unplaceable');
      },
    );
    return () => {
      isWanted = false;
    };
  }, [chart, answer, isError, dataUpdatedAt, errorUpdatedAt, ink, setError]);

  return drawn;
}
