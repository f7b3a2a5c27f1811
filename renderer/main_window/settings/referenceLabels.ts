/** The labels that the map lays over base maps without their own. */
export const REFERENCE_LABEL_CATEGORIES = [
  'borders',
  'countries',
  'states',
  'cities',
  'towns',
  'water',
  'roads',
] as const;

/**
 * Derived from the array, so a category added there also needs an entry in `show` and in the
 * defaults before this compiles.
 */
export type ReferenceLabelCategory = (typeof REFERENCE_LABEL_CATEGORIES)[number];

export interface ReferenceLabelSettings {
  show: Record<ReferenceLabelCategory, boolean>;
  brightness: number;
  sizeScale: number;
}

export const DEFAULT_REFERENCE_LABELS: ReferenceLabelSettings = {
  show: {
    borders: true,
    countries: true,
    states: true,
    cities: true,
    towns: true,
    water: true,
    roads: true,
  },
  brightness: 1,
  sizeScale: 1,
};

/** The first matching beginning of a layer's id decides. */
const CATEGORY_BY_LAYER_PREFIX: [prefix: string, category: ReferenceLabelCategory][] = [
  ['boundary_', 'borders'],
  ['place_country', 'countries'],
  ['place_state', 'states'],
  ['place_city', 'cities'],
  ['place_', 'towns'],
  ['water_name', 'water'],
  ['highway_name_', 'roads'],
];

/**
 * Walks the prefix table in order, so the specific `place_` entries must stay ahead of the bare
 * one: `place_city_large` gives 'cities', while `place_village` falls through to 'towns'. An id
 * that no prefix begins gives null.
 */
export function referenceLabelCategory(layerId: string): ReferenceLabelCategory | null {
  return CATEGORY_BY_LAYER_PREFIX.find(([prefix]) => layerId.startsWith(prefix))?.[1] ?? null;
}
