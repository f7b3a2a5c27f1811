/*
 * Turns the rows of a vertical profile into a chart that can be zoomed, dragged and hovered. The
 * rows and the element's measured size become scales, and the drawing, the pointer handling, the
 * hover line and the tooltip all work from those same scales. The zoom window narrows the distance
 * axis, while the altitude axis keeps fitting the whole flight. A pointer movement comes in as a
 * distance, is matched to the nearest row and goes out through the hover handler. The hovered row
 * is state of its own beside the drawing, so moving the pointer leaves rows, scales and marks as
 * they are.
 */
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { ZoomIn, ZoomOut } from 'lucide-react';
import { type CSSProperties, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ChartScales, chartCeilingFt, chartScales, plotBox } from './chart/chartScales';
import { nearestRowIndex } from './chart/nearestRowIndex';
import { ProfileDrawing, type ProfileMarks, type StepClimb } from './chart/ProfileDrawing';
import { ProfileLegend } from './chart/ProfileLegend';
import { ProfileSeekBar } from './chart/ProfileSeekBar';
import { ProfileTooltip } from './chart/ProfileTooltip';
import { useElementSize } from './chart/useElementSize';
import { usePlotPointer } from './chart/usePlotPointer';
import { useProfileView } from './chart/useProfileView';
import { minViewSpanNm } from './chart/viewWindow';
import type { ProfileRow } from './profileRows';

export type { StepClimb } from './chart/ProfileDrawing';

/** The row under the pointer, and the next one, or the one before for the last; null without one. */
export type ProfileHoverHandler = (row: ProfileRow | null, neighbour: ProfileRow | null) => void;

export interface ProfileChartProps {
  /** In order of distance. */
  rows: readonly ProfileRow[];
  /**
   * In nautical miles from the start, like the rows. Null leaves the mark out.
   */
  tocDistance: number | null;
  todDistance: number | null;
  stepClimbs?: readonly StepClimb[];
  safeAltitudeFt?: number | null;
  /** With fewer ticks and a smaller legend. */
  compact?: boolean;
  /**
   * Called when the hovered row changes, and with two nulls when the pointer leaves, other rows
   * arrive or the chart goes away.
   */
  onHover?: ProfileHoverHandler;
  className?: string;
}

/**
 * One shared array as the default: a new one on each render would count as a changed prop and make
 * the memoised drawing render again.
 */
const NO_STEPS: readonly StepClimb[] = [];
const TOOLTIP_GAP_PX = 12;
/**
 * Tolerance for comparing spans that are differences of floating-point numbers.
 */
const SAME_SPAN_NM = 1e-6;

/** A flight from the side, over the ground below it. */
export function ProfileChart({
  rows,
  tocDistance,
  todDistance,
  stepClimbs = NO_STEPS,
  safeAltitudeFt = null,
  ...props
}: ProfileChartProps) {
  const { t } = useTranslation();
  // A line needs two points. The check stands here, in a component apart, because the hooks for
  // size, view and hover in RouteChart must not come after a conditional return.
  if (rows.length < 2) {
    return (
      <p className="grid h-full min-h-25 place-items-center text-xs text-muted-foreground">
        {t('profile.noData')}
      </p>
    );
  }
  // The marks object is new on each render, which does no harm: RouteChart spreads it, so the
  // memoised drawing compares the single values.
  return (
    <RouteChart
      rows={rows}
      marks={{ tocDistance, todDistance, stepClimbs, safeAltitudeFt }}
      {...props}
    />
  );
}

interface RouteChartProps extends Pick<ProfileChartProps, 'compact' | 'onHover' | 'className'> {
  rows: readonly ProfileRow[];
  marks: ProfileMarks;
}

function RouteChart({ rows, marks, compact = false, onHover, className }: RouteChartProps) {
  const { t } = useTranslation();
  const { ref, element, size } = useElementSize();
  // The rows are in order of distance, so the last one gives the length of the route.
  const totalNm = rows.at(-1)?.distance ?? 0;
  const view = useProfileView(rows, totalNm);
  const { safeAltitudeFt } = marks;
  // Taken over all rows and not just those in the window, so that the altitude axis holds still
  // while the pilot zooms or drags.
  const maxFt = useMemo(
    () =>
      chartCeilingFt([
        safeAltitudeFt,
        ...rows.flatMap(({ altitude, legSafe }) => [altitude, legSafe]),
      ]),
    [rows, safeAltitudeFt],
  );
  // Before the first measurement the plot counts as 0 by 0 pixels; nothing is drawn from these
  // scales until there is a size. Without a window the view is the whole route, from 0 to its
  // length.
  const scales = useMemo(
    () =>
      chartScales(
        plotBox(size?.width ?? 0, size?.height ?? 0),
        view.window ?? { from: 0, to: totalNm },
        maxFt,
      ),
    [size, view.window, totalNm, maxFt],
  );
  const hover = useHoveredRow(rows, onHover);
  const pointer = usePlotPointer({ plot: element, scales, view, onPoint: hover.point });
  const spanNm = scales.view.to - scales.view.from;
  // True at the smallest span, where zooming in is disabled. Without the tolerance a rounding
  // error in the subtraction above could leave the button enabled with nothing left to zoom.
  const isClosest = spanNm <= minViewSpanNm(totalNm) + SAME_SPAN_NM;

  return (
    <div
      className={cn('relative flex h-full flex-col', compact ? 'min-h-20' : 'min-h-25', className)}
    >
      <div
        ref={ref}
        data-testid="profile-plot"
        className={cn(
          'relative min-h-0 flex-1 touch-none select-none',
          view.window && 'cursor-grab active:cursor-grabbing',
        )}
        {...pointer}
      >
        {size && (
          <svg
            role="img"
            aria-label={t('profile.title')}
            width={size.width}
            height={size.height}
            className="absolute inset-0 overflow-visible text-[10px]"
          >
            <ProfileDrawing
              rows={rows}
              scales={scales}
              altitudeTicks={compact ? 3 : 4}
              {...marks}
            />
            {hover.row && <HoverLine row={hover.row} scales={scales} />}
          </svg>
        )}
        {hover.row && isInView(hover.row, scales) && (
          <div
            className="pointer-events-none absolute z-1"
            style={besideLine(scales.x(hover.row.distance), scales, size?.width ?? 0)}
          >
            <ProfileTooltip row={hover.row} />
          </div>
        )}
      </div>
      <div className="absolute top-0 right-2.5 flex gap-0.5">
        <IconButton
          size="icon-xs"
          className="size-5"
          label={t('profile.zoomIn')}
          disabled={isClosest}
          onClick={() => view.zoom(0.5)}
        >
          <ZoomIn />
        </IconButton>
        <IconButton
          size="icon-xs"
          className="size-5"
          label={t('profile.zoomOut')}
          disabled={!view.window}
          onClick={() => view.zoom(2)}
        >
          <ZoomOut />
        </IconButton>
      </div>
      {view.window && size && (
        <ProfileSeekBar
          rows={rows}
          totalNm={totalNm}
          maxFt={maxFt}
          view={view.window}
          width={size.width}
          left={scales.left}
          right={scales.right}
          onSeek={view.centreOn}
        />
      )}
      <ProfileLegend
        totalNm={totalNm}
        hasTerrain={rows.some(({ groundHeight }) => groundHeight !== null)}
        hasLegSafe={rows.some(({ legSafe }) => legSafe !== null)}
        hasSafeAltitude={safeAltitudeFt !== null}
        hasSteps={marks.stepClimbs.length > 0}
        compact={compact}
      />
    </div>
  );
}

/** The row nearest to the pointer. It counts only for the rows that it was found among. */
function useHoveredRow(rows: readonly ProfileRow[], onHover?: ProfileHoverHandler) {
  // The index is kept together with the rows it belongs to, as it means nothing in another array.
  const [hovered, setHovered] = useState<{ rows: readonly ProfileRow[]; index: number } | null>(
    null,
  );
  // Compared by identity: once new rows arrive, the old index is ignored in that very render,
  // without waiting for an effect to reset the state.
  const index = hovered?.rows === rows ? hovered.index : null;

  // An effect event calls the latest handler without making it a dependency. The cleanup below
  // therefore runs when the rows change or the chart unmounts, and not whenever a parent passes a
  // new function.
  const forget = useEffectEvent(() => onHover?.(null, null));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows leave nothing hovered.
  useEffect(() => () => forget(), [rows]);

  return {
    row: index === null ? null : (rows[index] ?? null),
    // Takes the distance under the pointer, or null when it is over none.
    point(distanceNm: number | null): void {
      const found = distanceNm === null ? null : nearestRowIndex(rows, distanceNm);
      // Many pointer moves fall on the same row; stopping here keeps them from setting state and
      // calling the handler again.
      if (found === index) return;
      setHovered(found === null ? null : { rows, index: found });
      const row = found === null ? null : rows[found];
      if (found === null || !row) onHover?.(null, null);
      else onHover?.(row, rows[found + 1] ?? rows[found - 1] ?? null);
    },
  };
}

/**
 * Both ends count as inside. The nearest row can lie outside a close zoom: with rows at 0 and 50
 * NM and a view from 20 to 30, a pointer at 22 finds the row at 0, which must show neither line
 * nor tooltip.
 */
const isInView = ({ distance }: ProfileRow, { view }: ChartScales): boolean =>
  distance >= view.from && distance <= view.to;

/**
 * A row without an altitude still gets its line, but no dot on the flight path.
 */
function HoverLine({ row, scales }: { row: ProfileRow; scales: ChartScales }) {
  if (!isInView(row, scales)) return null;
  const x = scales.x(row.distance);
  return (
    <>
      <line
        x1={x}
        x2={x}
        y1={scales.top}
        y2={scales.bottom}
        className="stroke-foreground/60 [stroke-dasharray:3_3]"
      />
      {row.altitude !== null && (
        <circle
          cx={x}
          cy={scales.y(row.altitude)}
          r={5}
          className="fill-primary stroke-2 stroke-popover"
        />
      )}
    </>
  );
}

/** To the left of the line in the right half of the plot, else to its right. */
function besideLine(x: number, { left, right, top }: ChartScales, width: number): CSSProperties {
  // With a plot from 40 to 440 in a width of 450, the middle is 240. A line at 300 gives right =
  // 450 - 300 + 12 = 162, so the tooltip ends 12 pixels before the line; a line at 100 gives left
  // = 112.
  return x > (left + right) / 2
    ? { top, right: width - x + TOOLTIP_GAP_PX }
    : { top, left: x + TOOLTIP_GAP_PX };
}
