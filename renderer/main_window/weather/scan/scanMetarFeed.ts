import type { WeatherCategory } from '@common/weather/weatherCategories';
import { classifyMetar, type MetarCategories } from './classifyMetar';

const OLDEST_MINUTES = 180;
const MOST_AHEAD_MINUTES = 60;

/** The current reports of a feed, one a line, that belong to some category. */
export function scanMetarFeed(
  feed: string,
  { maxAgeMinutes = OLDEST_MINUTES, now = Date.now() } = {},
): MetarCategories[] {
  return feed
    .split('\n')
    .map((line) => classifyMetar(line, now))
    .filter((report) => report !== null)
    .filter(
      ({ ageMinutes, categories }) =>
        ageMinutes <= maxAgeMinutes && ageMinutes >= -MOST_AHEAD_MINUTES && categories.length > 0,
    );
}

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
