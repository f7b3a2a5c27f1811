/*
 * Builds the filter expressions that decide which airports each map layer draws. A layer has fixed
 * conditions of its own, and the pilot's filters add further ones; airportLayerFilter joins both
 * under one 'all'. The conditions read the feature properties that airportProperties writes, so a
 * property renamed there has to be renamed here too.
 */
import { AIRPORT_SURFACE_TYPES, type AirportFilters } from '@app/stores/airportFilters';
import type { AirportType } from '@common/airports/airport';
import type { ExpressionSpecification, FilterSpecification } from 'maplibre-gl';

type Condition = ExpressionSpecification;

export const hasValue = (property: string, value: string | number): Condition => [
  '==',
  ['get', property],
  value,
];
/**
 * A flag is 1 or absent on a feature, and an absent one is unequal to 1, so missing properties
 * need no case of their own.
 */
export const isMarked = (flag: 'isCustom' | 'isFavorite' | 'isHome' | 'hasProcedures') =>
  hasValue(flag, 1);
const isOneOf = (property: string, values: readonly string[]): Condition => [
  'in',
  ['get', property],
  ['literal', [...values]],
];

const NO_FAVORITE: Condition = ['!', isMarked('isFavorite')];
/**
 * These keep the markers apart: a favourite from a custom pack gets the star, but neither pin nor
 * dot.
 */
const PLAIN_AIRPORTS: Condition[] = [['!', isMarked('isCustom')], NO_FAVORITE];

/** From afar thousands show at once. Only those with procedures and the pilot's own stand out. */
const standsOutBelow = (zoom: number): Condition => [
  'any',
  ['>=', ['zoom'], zoom],
  isMarked('hasProcedures'),
  isMarked('isCustom'),
  isMarked('isFavorite'),
];

/** The invisible layer that takes the clicks on airports. */
export const AIRPORT_HITBOX = 'airports-hitbox';

/** What each layer of the overview shows, before the pilot filters anything. */
const LAYER_CONDITIONS = {
  'airports-custom': [isMarked('isCustom'), NO_FAVORITE],
  'airports-glow': [...PLAIN_AIRPORTS, standsOutBelow(9)],
  'airports-halo': [...PLAIN_AIRPORTS, standsOutBelow(9)],
  airports: [...PLAIN_AIRPORTS, ['>=', ['zoom'], ['get', 'dotZoom']]],
  'airports-favorite': [isMarked('isFavorite')],
  'airport-labels': [standsOutBelow(8)],
  [AIRPORT_HITBOX]: [],
} satisfies Record<string, Condition[]>;

export type AirportLayerId = keyof typeof LAYER_CONDITIONS;

export const AIRPORT_LAYER_IDS = Object.keys(LAYER_CONDITIONS) as AirportLayerId[];

const NO_AIRPORT = hasValue('icao', '__never_match__');

/** The conditions that the filters add; null when they leave out every airport. */
export function airportFilterExpression(filters: AirportFilters): Condition[] | null {
  const kinds: [AirportType, boolean][] = [
    ['land', filters.showLand],
    ['seaplane', filters.showSeaplane],
    ['heliport', filters.showHeliport],
  ];
  const shownKinds = kinds.filter(([, isShown]) => isShown).map(([kind]) => kind);
  const { surfaceTypes, country } = filters;
  // An empty list of conditions would let every airport through, so "nothing chosen" needs null as
  // an answer of its own.
  if (shownKinds.length === 0 || surfaceTypes.length === 0) return null;

  const conditions: Condition[] = [];
  // A choice that covers every kind adds no condition; with heliports off, the type has to be
  // 'land' or 'seaplane'.
  if (shownKinds.length < kinds.length) conditions.push(isOneOf('type', shownKinds));
  if (filters.onlyCustom) conditions.push(isMarked('isCustom'));
  if (filters.onlyWithProcedures) conditions.push(isMarked('hasProcedures'));
  if (surfaceTypes.length < AIRPORT_SURFACE_TYPES.length) {
    conditions.push(isOneOf('surfaceType', surfaceTypes));
  }
  if (country !== 'all') conditions.push(hasValue('country', country));
  return conditions;
}

export function airportLayerFilter(
  layerId: AirportLayerId,
  filters: AirportFilters,
): FilterSpecification {
  const chosen = airportFilterExpression(filters);
  // For the hit box with no filter set this is ['all'] alone, which is true for every airport.
  return chosen === null ? NO_AIRPORT : ['all', ...LAYER_CONDITIONS[layerId], ...chosen];
}
