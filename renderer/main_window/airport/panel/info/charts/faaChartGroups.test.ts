/*
 * Checks that groupFaaCharts keeps the order of the groups, drops the empty ones and puts diagrams
 * first.
 */
import { expect, test } from 'vitest';
import { groupFaaCharts } from './faaChartGroups';

test('charts are grouped by kind, diagrams first', () => {
  const chart = (code: string, name = code) => ({ code, name, url: name, overlay: false });
  const charts = ['MIN', 'IAP', 'HOT', 'APD', 'ODP', 'DP'].map((code) => chart(code));
  // The second APD is last in the input but first in its group, because each APD goes to the
  // front.
  const groups = groupFaaCharts([...charts, chart('APD', 'APD-2')]);
  expect(groups.map(({ group, charts: list }) => [group, ...list.map(({ name }) => name)])).toEqual(
    [
      ['airport', 'APD-2', 'APD', 'HOT'],
      ['departures', 'ODP', 'DP'],
      ['approaches', 'IAP'],
      ['minimums', 'MIN'],
    ],
  );
});
