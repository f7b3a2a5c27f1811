/*
 * Defines which kinds of labels are shown over a base map, how bright and how large, and finds the
 * kind to which a map layer belongs. The list of categories feeds the type and the schema alike.
 */
import { z } from 'zod';
import { storedRecord } from '../storedValues';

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

export type ReferenceLabelCategory = (typeof REFERENCE_LABEL_CATEGORIES)[number];

/**
 * A category that is missing counts as shown: `{ roads: false }` hides the roads and leaves the
 * cities visible.
 */
const shownCategories = z.looseRecord(z.enum(REFERENCE_LABEL_CATEGORIES), z.boolean().catch(true));

export const referenceLabelSettings = storedRecord({
  show: shownCategories.catch(() => shownCategories.parse({})),
  brightness: z.number().catch(1),
  sizeScale: z.number().catch(1),
});

export type ReferenceLabelSettings = z.infer<typeof referenceLabelSettings>;

export const DEFAULT_REFERENCE_LABELS: ReferenceLabelSettings = referenceLabelSettings.parse({});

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
 * 'place_city_large' gives 'cities' because that prefix stands before the general 'place_';
 * 'place_village' falls through to 'towns'. A layer that matches no prefix gives null.
 */
export function referenceLabelCategory(layerId: string): ReferenceLabelCategory | null {
  return CATEGORY_BY_LAYER_PREFIX.find(([prefix]) => layerId.startsWith(prefix))?.[1] ?? null;
}
