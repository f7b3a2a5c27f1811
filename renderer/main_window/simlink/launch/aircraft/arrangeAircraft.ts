import {
  aircraftCategoryOf,
  aircraftTypeOf,
  launchEngineClass,
} from '@app/stores/launch/aircraftKinds';
import type { LaunchState } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';

export type AircraftFilters = Pick<
  LaunchState,
  | 'searchQuery'
  | 'filterAircraftType'
  | 'filterEngineType'
  | 'filterCategory'
  | 'filterManufacturer'
  | 'showFavoritesOnly'
  | 'favorites'
>;

/** Every aircraft lies in there, so that nobody looks for it. */
const withoutAircraftFolder = (path: string) => path.replace(/^[^/\\]*[/\\]/, '');

/** How well an aircraft fits what was typed, the best first: "R22" is no SR22. */
export function searchRank({ name, icao }: ScannedAircraft, query: string): number {
  const texts = [icao, name].map((text) => text.toLowerCase());
  if (texts.includes(query)) return 0;
  if (texts.some((text) => text.startsWith(query))) return 1;
  return texts.some((text) => text.split(/[^\p{L}\p{N}]+/u).some((word) => word.startsWith(query)))
    ? 2
    : 3;
}

/**
 * The aircraft that the filters leave, the favourites first and each group by name. Of those that were
 * searched for, the best fits come first.
 */
export function arrangeAircraft(
  aircraft: readonly ScannedAircraft[],
  filters: AircraftFilters,
): ScannedAircraft[] {
  const favorites = new Set(filters.favorites);
  const query = filters.searchQuery.normalize('NFKC').trim().toLowerCase();
  const passes = (wanted: string, value: string | null) => wanted === 'all' || wanted === value;
  const found = aircraft.filter(
    (one) =>
      (!filters.showFavoritesOnly || favorites.has(one.path)) &&
      [one.name, one.manufacturer, one.icao, withoutAircraftFolder(one.path)].some((text) =>
        text.normalize('NFKC').toLowerCase().includes(query),
      ) &&
      passes(filters.filterManufacturer, one.manufacturer) &&
      passes(filters.filterCategory, aircraftCategoryOf(one.path)) &&
      passes(filters.filterAircraftType, aircraftTypeOf(one)) &&
      passes(filters.filterEngineType, launchEngineClass(one)),
  );
  const ranks = new Map(
    found.map((one) => [
      one,
      2 * (query ? searchRank(one, query) : 0) + (favorites.has(one.path) ? 0 : 1),
    ]),
  );
  const rankOf = (one: ScannedAircraft) => ranks.get(one) ?? 0;
  return found.sort((a, b) => rankOf(a) - rankOf(b) || a.name.localeCompare(b.name));
}

/** Ways to tell aircraft of one name apart, the best first. */
const FOLDER_AND_FILE: ((path: string) => string)[] = [
  (path) => path.split('/').at(-2) ?? '',
  (path) =>
    path
      .split('/')
      .at(-1)
      ?.replace(/\.acf$/i, '') ?? '',
  withoutAircraftFolder,
];

/** By path, a short text for each aircraft whose name is not its own alone. */
export function disambiguateAircraftNames(
  aircraft: readonly ScannedAircraft[],
): Map<string, string> {
  const groups = Map.groupBy(aircraft, ({ name }) => name);
  const labels = [...groups.values()].flatMap((group) => {
    if (group.length < 2) return [];
    const label = FOLDER_AND_FILE.find(
      (labelOf) => new Set(group.map(({ path }) => labelOf(path))).size === group.length,
    );
    return group.map(({ path }): [string, string] => [path, label?.(path) ?? path]);
  });
  return new Map(labels);
}

/** Each value once, in the plain order of characters. */
export const filterOptions = (values: readonly string[]): string[] =>
  [...new Set(values)].filter(Boolean).sort();

/** Who made the aircraft for the simulator. */
export const makerOf = ({ studio, author }: ScannedAircraft): string =>
  studio.trim() || author.trim();
