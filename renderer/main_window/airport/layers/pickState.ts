import type { CircleLayerSpecification, ExpressionSpecification } from 'maplibre-gl';

/** Feature states of the places on the map that can be picked as the start of the next flight. */
export const isSelected: ExpressionSpecification = [
  'boolean',
  ['feature-state', 'selected'],
  false,
];
export const isHovered: ExpressionSpecification = ['boolean', ['feature-state', 'hover'], false];

export const PICK_COLORS = { idle: '#64748b', hovered: '#94a3b8', selected: '#0FB5E8' } as const;

type StyleValue = string | number | ExpressionSpecification;

/** A style value by whether the place is selected or under the pointer. */
export const byPickState = (values: {
  selected: StyleValue;
  hovered: StyleValue;
  idle: StyleValue;
}): ExpressionSpecification => [
  'case',
  isSelected,
  values.selected,
  isHovered,
  values.hovered,
  values.idle,
];

/** The circle of a place that can be picked; its own colour shows while nothing is up with it. */
export const pickableCircle = (
  color: StyleValue,
): NonNullable<CircleLayerSpecification['paint']> => ({
  'circle-color': byPickState({ ...PICK_COLORS, idle: color }),
  'circle-opacity': byPickState({ selected: 0.95, hovered: 0.85, idle: 0.7 }),
  'circle-stroke-width': byPickState({ selected: 2.5, hovered: 1.5, idle: 1 }),
  'circle-stroke-color': byPickState({
    selected: PICK_COLORS.selected,
    hovered: '#ffffff',
    idle: PICK_COLORS.hovered,
  }),
});
