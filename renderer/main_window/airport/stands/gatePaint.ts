/*
 * Builds the MapLibre paint for the rings, icons and names of stands. Without a search the result
 * is one plain look; with one, expressions compare feature ids with the matches and dim the rest.
 * The expressions read the properties that gateFeatures sets and the pick state of each feature,
 * so hovering and selecting need no new paint.
 */
import { byZoom } from '@app/map/layers/byZoom';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { isHovered, isSelected, PICK_COLORS, pickableCircle } from '../layers/pickState';
import { STAND_OPERATION_COLORS } from './standOperations';

/**
 * One part for each layer that the search repaints. The highlighter writes just the properties it
 * is given, so one that only a single look sets would keep its old value after a switch.
 */
export interface GatePaint {
  ring: NonNullable<CircleLayerSpecification['paint']>;
  icon: NonNullable<SymbolLayerSpecification['paint']>;
  label: NonNullable<SymbolLayerSpecification['paint']>;
}

const MATCH = { fill: '#ffffff', ink: '#0f172a', strokeWidth: 3, extraRadius: 5 };
const DIMMED = { ring: 0.07, icon: 0.1, label: 0 };

/**
 * A match expression ends with its fallback, so the colour of "none" is taken out of the pairs and
 * put last.
 */
const { none, ...colorsOfOperators } = STAND_OPERATION_COLORS;
const operationColor = [
  'match',
  ['get', 'operation'],
  ...Object.entries(colorsOfOperators).flat(),
  none,
] as unknown as ExpressionSpecification;

export const isHelipad: ExpressionSpecification = ['==', ['get', 'kind'], 'helipad'];

/**
 * Scale times pixels, plus the extra. A stand of scale 0.7 would get 2.45 at the first stop and is
 * raised to 4; two levels on it has 9.8, and 14.8 if a search found it. The extra goes into each
 * stop because MapLibre allows zoom only in the outermost step or interpolation.
 */
const radius = (extra: number | ExpressionSpecification) => {
  const plus = (pixels: number): ExpressionSpecification => [
    '+',
    ['*', ['get', 'iconScale'], pixels],
    extra,
  ];
  const { startupLocations } = airportLayerZoom;
  return byZoom(
    // From afar a stand is small, but never too small to be clicked.
    [startupLocations, ['max', 4, plus(3.5)]],
    [startupLocations + 2, plus(14)],
    [19, plus(22)],
  );
};

/** How stands look: all alike, or with those that a search found in front of the others. */
export function gatePaintExpressions(matches: readonly number[] | null): GatePaint {
  // Null means that nothing is searched. An empty list is a search without a find, which dims
  // every stand but the selected one.
  if (!matches) return PLAIN_PAINT;
  // "literal" keeps MapLibre from reading the list of ids as an expression.
  const isMatch: ExpressionSpecification = ['in', ['id'], ['literal', [...matches]]];
  // Helipads stay in front because the search covers stands alone.
  const isInFront: ExpressionSpecification = ['any', isSelected, isHelipad, isMatch];
  // The first true condition wins: a selected stand looks selected even if it is also a match or
  // hovered.
  const byState = (
    selected: string | number,
    match: string | number,
    hovered: string | number,
    idle: string | number | ExpressionSpecification,
  ): ExpressionSpecification => [
    'case',
    isSelected,
    selected,
    isMatch,
    match,
    isHovered,
    hovered,
    idle,
  ];
  const { hovered, selected } = PICK_COLORS;
  return {
    ring: {
      'circle-color': byState(selected, MATCH.fill, hovered, operationColor),
      'circle-opacity': byState(0.95, 1, DIMMED.ring, DIMMED.ring),
      'circle-stroke-opacity': ['case', isInFront, 1, DIMMED.ring],
      'circle-stroke-width': byState(2.5, MATCH.strokeWidth, 1.5, 1),
      'circle-stroke-color': byState(selected, MATCH.ink, '#ffffff', hovered),
      'circle-radius': radius(['case', isMatch, MATCH.extraRadius, 0]),
    },
    icon: {
      'icon-color': ['case', isSelected, '#ffffff', isMatch, MATCH.ink, '#ffffff'],
      'icon-opacity': ['case', isInFront, 1, DIMMED.icon],
    },
    label: { 'text-opacity': ['case', isInFront, 1, DIMMED.label] },
  };
}

/**
 * The same object is returned for every call without a search, so callers mustn't change it.
 */
const PLAIN_PAINT: GatePaint = {
  ring: {
    ...pickableCircle(operationColor),
    'circle-stroke-opacity': 1,
    'circle-radius': radius(0),
  },
  icon: { 'icon-color': '#ffffff', 'icon-opacity': 1 },
  // From afar there is room for the names of taxiways alone, and a faint name can't be read.
  label: { 'text-opacity': ['step', ['zoom'], 0, 14, 1] },
};
