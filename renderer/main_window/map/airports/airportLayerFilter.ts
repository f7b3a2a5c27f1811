import { AIRPORT_SURFACE_TYPES, type AirportFilters } from '@app/map/airportFilters';
import type { AirportType } from '@common/airports/airport';
import type { ExpressionSpecification, FilterSpecification } from 'maplibre-gl';

type Condition = ExpressionSpecification;

export const hasValue = (property: string, value: string | number): Condition => [
  '==',
  ['get', property],
  value,
];
const isOneOf = (property: string, values: readonly string[]): Condition => [
  'in',
  ['get', property],
  ['literal', [...values]],
];

const PLAIN_AIRPORTS = [hasValue('isCustom', 0), hasValue('isFavorite', 0)];

/** From afar thousands show at once. Only those with procedures and the pilot's own stand out. */
const standsOutBelow = (zoom: number): Condition => [
  'any',
  ['>=', ['zoom'], zoom],
  hasValue('hasProcedures', 1),
  hasValue('isCustom', 1),
  hasValue('isFavorite', 1),
];

/** What each layer of the overview shows, before the pilot filters anything. */
const LAYER_CONDITIONS = {
  'airports-custom': [hasValue('isCustom', 1), hasValue('isFavorite', 0)],
  'airports-glow': [...PLAIN_AIRPORTS, standsOutBelow(7)],
  'airports-halo': [...PLAIN_AIRPORTS, standsOutBelow(7)],
  airports: [...PLAIN_AIRPORTS, ['>=', ['zoom'], ['get', 'dotZoom']]],
  'airports-favorite': [hasValue('isFavorite', 1)],
  'airport-labels': [standsOutBelow(8)],
  'airports-hitbox': [],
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
  if (shownKinds.length === 0 || surfaceTypes.length === 0) return null;

  const conditions: Condition[] = [];
  if (shownKinds.length < kinds.length) conditions.push(isOneOf('type', shownKinds));
  if (filters.onlyCustom) conditions.push(hasValue('isCustom', 1));
  if (filters.onlyWithProcedures) conditions.push(hasValue('hasProcedures', 1));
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
  return chosen === null ? NO_AIRPORT : ['all', ...LAYER_CONDITIONS[layerId], ...chosen];
}
