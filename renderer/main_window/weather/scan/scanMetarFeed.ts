import type { WeatherCategory } from '@common/weather/weatherCategories';
import { isCurrentAge, metarAgeMinutes } from '../metar/metarTime';
import { classifyMetar, type MetarCategories } from './classifyMetar';

/** The current reports of a feed, one a line, that belong to some category. */
export function scanMetarFeed(feed: string, now = Date.now()): MetarCategories[] {
  const reports = feed
    .split('\n')
    .map((line) => classifyMetar(line, now))
    .filter((report) => report !== null)
    .filter(({ categories }) => categories.length > 0);
  return currentReports(reports, now);
}

/** What is left of a scan at a later time, with its ages of then. */
export const currentReports = (
  reports: readonly MetarCategories[],
  now: number,
): MetarCategories[] =>
  reports
    .map((report) => ({ ...report, ageMinutes: metarAgeMinutes(report.issued, now) }))
    .filter(({ ageMinutes }) => isCurrentAge(ageMinutes));

/** The worst visibility first, the newest of equal ones. */
export function stationsWithCategory(
  reports: readonly MetarCategories[] | undefined,
  category: WeatherCategory,
): MetarCategories[] {
  const visibility = (report: MetarCategories) =>
    report.visibilityMetres ?? Number.MAX_SAFE_INTEGER;
  return (reports ?? [])
    .filter(({ categories }) => categories.includes(category))
    .sort((a, b) => visibility(a) - visibility(b) || a.ageMinutes - b.ageMinutes);
}
