/*
 * Holds the colour, width and border of the painted line types and turns them into MapLibre
 * expressions. A short table of lines is expanded into a map from code to style, with a plain and
 * a black-bordered entry for each row. byLineType then reads one part of the styles at a time and
 * builds a match on the feature's lineType. A code without an entry gets an invisible fallback.
 */
import { PaintedLineType } from '@common/airports/aptCodes';
import { matchExpression } from './matchExpression';

interface PaintedLineStyle {
  color: string;
  /**
   * The width at zoom 18; linearFeatures.ts scales it down for lower zooms.
   */
  widthPx: number;
  /** Lies under the line and shows on both sides of it. */
  border?: { color: string; widthPx: number };
}

const YELLOW = '#FFD700';
const WHITE = '#FFFFFF';
const RED = '#FF0000';
const BLACK = '#000000';
const INVISIBLE: PaintedLineStyle = { color: 'rgba(0,0,0,0)', widthPx: 0 };

/** A line with a black border has the code of the plain line and 50. */
const BLACK_BORDER_OFFSET = 50;
/**
 * Added to the whole width, so 1 pixel of black shows on either side.
 */
const BORDER_PX = 2;

/**
 * One row yields two codes, so a type without a bordered form belongs directly in
 * paintedLineStyles, as VERY_WIDE_YELLOW does.
 */
const borderedLines: [type: number, color: string, widthPx: number][] = [
  [PaintedLineType.SOLID_YELLOW, YELLOW, 2],
  [PaintedLineType.BROKEN_YELLOW, YELLOW, 2],
  [PaintedLineType.DOUBLE_SOLID_YELLOW, YELLOW, 4],
  [PaintedLineType.RUNWAY_HOLD, YELLOW, 4],
  [PaintedLineType.OTHER_HOLD, YELLOW, 3],
  [PaintedLineType.ILS_HOLD, YELLOW, 4],
  [PaintedLineType.ILS_CRITICAL_CENTERLINE, YELLOW, 2],
  [PaintedLineType.SEPARATED_BROKEN_YELLOW, YELLOW, 2],
  [PaintedLineType.SEPARATED_DOUBLE_BROKEN_YELLOW, YELLOW, 4],
  [PaintedLineType.WIDE_SOLID_YELLOW, YELLOW, 5],
  [PaintedLineType.WIDE_ILS_CRITICAL_CENTERLINE, YELLOW, 4],
  [PaintedLineType.WIDE_RUNWAY_HOLD, YELLOW, 6],
  [PaintedLineType.WIDE_OTHER_HOLD, YELLOW, 5],
  [PaintedLineType.WIDE_ILS_HOLD, YELLOW, 6],
  [PaintedLineType.SOLID_WHITE, WHITE, 2],
  [PaintedLineType.CHEQUERED_WHITE, WHITE, 3],
  [PaintedLineType.BROKEN_WHITE, WHITE, 2],
  [PaintedLineType.SHORT_BROKEN_WHITE, WHITE, 2],
  [PaintedLineType.WIDE_SOLID_WHITE, WHITE, 5],
  [PaintedLineType.WIDE_BROKEN_WHITE, WHITE, 5],
  [PaintedLineType.SOLID_RED, RED, 3],
  [PaintedLineType.BROKEN_RED, RED, 3],
  [PaintedLineType.WIDE_SOLID_RED, RED, 5],
  [PaintedLineType.SOLID_ORANGE, '#FFA500', 2],
  [PaintedLineType.SOLID_BLUE, '#0066FF', 2],
  [PaintedLineType.SOLID_GREEN, '#00FF00', 2],
];

/**
 * As a map it holds a code once, which match needs, since it rejects repeated labels. Should two
 * rows lead to the same code, the later one would replace the earlier.
 */
export const paintedLineStyles: ReadonlyMap<number, PaintedLineStyle> = new Map([
  [PaintedLineType.NONE, INVISIBLE],
  [PaintedLineType.VERY_WIDE_YELLOW, { color: YELLOW, widthPx: 8 }],
  ...borderedLines.flatMap(([type, color, widthPx]): [number, PaintedLineStyle][] => {
    // For example, type 5 with width 3 also gives type 55 with the same line over a border of 5.
    const border = { color: BLACK, widthPx: widthPx + BORDER_PX };
    return [
      [type, { color, widthPx }],
      [type + BLACK_BORDER_OFFSET, { color, widthPx, border }],
    ];
  }),
]);

/** The lines that taxiing aircraft follow; every other line is painted over them. */
export const CENTERLINE_LINE_TYPES: readonly number[] = [
  PaintedLineType.SOLID_YELLOW,
  PaintedLineType.BROKEN_YELLOW,
  PaintedLineType.SOLID_YELLOW_WITH_BLACK_BORDER,
  PaintedLineType.BROKEN_YELLOW_WITH_BLACK_BORDER,
];

const byLineType = (
  value: (style: PaintedLineStyle) => string | number | undefined,
  fallback: string | number,
) =>
  matchExpression(
    'lineType',
    [...paintedLineStyles].flatMap(([type, style]) => {
      // Undefined means that the style lacks this part, and the code is left to the fallback. A
      // width of 0 is a real value and keeps its entry.
      const styleValue = value(style);
      return styleValue === undefined ? [] : [[type, styleValue] as const];
    }),
    fallback,
  );

export const lineColorExpression = byLineType((style) => style.color, INVISIBLE.color);
export const lineWidthExpression = byLineType((style) => style.widthPx, INVISIBLE.widthPx);
/**
 * Only the bordered codes have entries in this expression and the next; plain lines fall back to a
 * transparent border of width 0.
 */
export const lineBorderColorExpression = byLineType((style) => style.border?.color, 'transparent');
export const lineBorderWidthExpression = byLineType((style) => style.border?.widthPx, 0);
