import type { FaaChartPdfResult, FaaChartStatus } from '@common/nav/faaCharts';
import { skipToken, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { queryKeys } from './queryKeys';

export type FaaChartPdf = { pdf: Uint8Array } | Extract<FaaChartPdfResult, { error: string }>;

export function useFaaCharts(icao: string | null) {
  return useQuery({
    queryKey: queryKeys.airportFaaCharts(icao),
    queryFn: icao ? () => navAPI.getFaaCharts(icao) : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
  });
}

export function useFaaChartStatus() {
  return useQuery({ queryKey: queryKeys.faaCharts, queryFn: () => navAPI.getFaaChartStatus() });
}

/** One chart, by the address of its PDF. */
export function useFaaChartPdf(url: string | null) {
  return useQuery({
    queryKey: queryKeys.faaChartPdf(url),
    queryFn: url ? async () => decodePdf(await navAPI.getFaaChartPdf(url)) : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    retry: false,
  });
}

/** Answers the function that has one chart's PDF fetched again. */
export function useInvalidateFaaChartPdf() {
  const client = useQueryClient();
  return (url: string) => client.invalidateQueries({ queryKey: queryKeys.faaChartPdf(url) });
}

export const useSetFaaChartDownload = () =>
  useFaaDownload((enabled: boolean) => navAPI.setFaaChartDownload(enabled));
export const useDownloadFaaCharts = () => useFaaDownload(() => navAPI.downloadFaaCharts());

/** A request that answers the new status. The charts bring procedures with them. */
function useFaaDownload<Input>(request: (input: Input) => Promise<FaaChartStatus>) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: request,
    onSuccess: (status) => {
      client.setQueryData(queryKeys.faaCharts, status);
      return Promise.all([
        client.invalidateQueries({ queryKey: queryKeys.faaCharts }),
        client.invalidateQueries({ queryKey: queryKeys.procedures }),
      ]);
    },
  });
}

function decodePdf(answer: FaaChartPdfResult): FaaChartPdf {
  if ('error' in answer) return answer;
  const text = atob(answer.pdf);
  const pdf = new Uint8Array(text.length);
  // Taking it over character by character with `from` would hold up the map.
  for (let index = 0; index < text.length; index++) pdf[index] = text.charCodeAt(index);
  return { pdf };
}
