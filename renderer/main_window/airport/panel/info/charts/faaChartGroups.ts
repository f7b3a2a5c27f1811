import type { AnalyticsEventProperties } from '@common/analytics/events';
import type { FaaChart } from '@common/nav/faaCharts';

export type FaaChartGroup = AnalyticsEventProperties<'faa_chart_opened'>['group'];

/** In the order of the list. What has no code here belongs to the last group. */
const FAA_CHART_GROUPS: Record<FaaChartGroup, readonly string[]> = {
  airport: ['APD', 'HOT', 'LAH'],
  departures: ['DP', 'ODP'],
  arrivals: ['STR'],
  approaches: ['IAP'],
  minimums: [],
};
const GROUPS = Object.keys(FAA_CHART_GROUPS) as FaaChartGroup[];

const chartGroupOfCode = (code: string): FaaChartGroup =>
  GROUPS.find((group) => FAA_CHART_GROUPS[group].includes(code)) ?? 'minimums';

export interface FaaChartList {
  group: FaaChartGroup;
  charts: FaaChart[];
}

/** Groups without charts are left out. */
export function groupFaaCharts(charts: readonly FaaChart[]): FaaChartList[] {
  const groups = new Map<FaaChartGroup, FaaChart[]>(GROUPS.map((group) => [group, []]));
  for (const chart of charts) {
    const group = groups.get(chartGroupOfCode(chart.code));
    // The diagram is what a pilot looks for.
    if (chart.code === 'APD') group?.unshift(chart);
    else group?.push(chart);
  }
  return [...groups]
    .map(([group, list]) => ({ group, charts: list }))
    .filter((one) => one.charts.length > 0);
}
