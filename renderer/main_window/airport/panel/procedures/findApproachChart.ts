import type { FaaChart } from '@common/nav/faaCharts';
import { ilsOrLocApproachId } from '@common/nav/ilsOrLocApproachId';

/** Charts name the runway 9, procedures 09. */
const comparable = (name: string) =>
  name
    .toUpperCase()
    .replaceAll(/RWY 0(?=\d)/g, 'RWY ')
    .trim();

const FURTHER_PAGE = /, CONT\. *\d*$/i;

/** The one chart of an approach, by its identifier or by the name that its chart would have. */
export function findApproachChart(
  charts: readonly FaaChart[],
  approachId: string,
  displayName: string,
): FaaChart | null {
  const approaches = charts.filter(({ code, name }) => code === 'IAP' && !FURTHER_PAGE.test(name));
  const named = approaches.filter(({ name }) => comparable(name) === comparable(displayName));
  const found =
    named.length > 0
      ? named
      : approaches.filter(({ name }) => ilsOrLocApproachId(name) === approachId);
  return (found.length === 1 && found[0]) || null;
}
