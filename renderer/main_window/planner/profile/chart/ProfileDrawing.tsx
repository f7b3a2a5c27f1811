/*
 * Draws the static layers of the profile as SVG: axes, terrain, leg safe altitudes, the flight
 * path, vertical marks and their labels. Positions come from the scales passed in, which turn
 * nautical miles and feet into pixels, so a zoom arrives here as new scales. The component is
 * memoised, and that helps only while the caller keeps rows, scales and step climbs identical
 * between renders. Lines and areas are clipped to the plot, whereas the text is not.
 */
import { useUnits } from '@app/units/useUnits';
import { memo, useId, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProfileRow } from '../profileRows';
import { type ChartScales, niceTickStep, ticksIn } from './chartScales';
import { groundPaths, seriesPaths, stepPath } from './seriesPaths';

/** A step to another level on the way. */
export interface StepClimb {
  /**
   * In nautical miles along the route, on the same axis as the rows.
   */
  distance: number;
  /**
   * Chooses the label; the line and its colour are the same for both.
   */
  descent: boolean;
}

/**
 * Whatever is null is left out of the drawing.
 */
export interface ProfileMarks {
  tocDistance: number | null;
  todDistance: number | null;
  stepClimbs: readonly StepClimb[];
  safeAltitudeFt: number | null;
}

interface ProfileDrawingProps extends ProfileMarks {
  rows: readonly ProfileRow[];
  scales: ChartScales;
  altitudeTicks: number;
}

const TICK_SPACING_PX = 90;
/** The margin holds less than half of a long distance. */
const LAST_LABEL_INSET_PX = 16;
const MARK_LINE = 'stroke-2 [stroke-dasharray:4_3]';
const THIN_MARK_LINE = 'stroke-1 [stroke-dasharray:3_3]';
/** The buttons for the zoom stand there, above the right end of the plot; a label keeps clear. */
const BUTTONS_PX = 54;
/** Where the climb ends this close to the descent, their labels stand to either side. */
const MARK_LABEL_PX = 28;

/** All of the chart that stays while the pointer moves over it. */
export const ProfileDrawing = memo(function ProfileDrawing({
  rows,
  scales,
  altitudeTicks,
  tocDistance,
  todDistance,
  stepClimbs,
  safeAltitudeFt,
}: ProfileDrawingProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // References such as url(#id) are looked up in the whole document, so two charts on one page
  // need different ids or one would use the clip path and gradients of the other.
  const clipId = useId();
  const { x, y, left, right, top, bottom, view } = scales;
  // Building the paths walks over all rows, so they are kept until the rows or scales change; a
  // change to the marks alone reuses them.
  const paths = useMemo(
    () => ({
      flight: seriesPaths(rows, ({ altitude }) => altitude, scales),
      terrain: groundPaths(rows, scales),
      legSafe: stepPath(rows, ({ legSafe }) => legSafe, scales),
    }),
    [rows, scales],
  );
  // Infinity stands for a missing mark, so that a lone label stays centred.
  const cruisePx =
    tocDistance === null || todDistance === null ? Infinity : x(todDistance) - x(tocDistance);
  // With the marks at 200 and 220 pixels the cruise is 20 wide, less than 28: the first label then
  // ends at its line and the second starts at its own. A width of 0 is left out because the second
  // mark is dropped when both distances are equal.
  const isCruiseNarrow = cruisePx > 0 && cruisePx < MARK_LABEL_PX;
  // Gathers all marks in one shape, then drops those without a distance or outside the view. The
  // clip path would hide their lines anyway, but the labels are drawn outside it and would
  // otherwise show up beside the plot.
  const marks = [
    {
      at: tocDistance,
      label: t('profile.toc'),
      color: 'text-success',
      line: MARK_LINE,
      anchor: isCruiseNarrow ? ('end' as const) : ('middle' as const),
    },
    {
      at: todDistance === tocDistance ? null : todDistance,
      label: t('profile.tod'),
      color: 'text-warning',
      line: MARK_LINE,
      anchor: isCruiseNarrow ? ('start' as const) : ('middle' as const),
    },
    ...stepClimbs.map(({ distance, descent }) => ({
      at: distance,
      label: t(descent ? 'profile.stepDescent' : 'profile.stepClimb'),
      color: 'text-info',
      line: THIN_MARK_LINE,
      anchor: 'middle' as const,
    })),
  ].flatMap(({ at, ...mark }) =>
    at === null || at < view.from || at > view.to ? [] : [{ ...mark, at, markX: x(at) }],
  );

  // Later elements cover earlier ones, so the flight path comes last among the clipped shapes. The
  // labels follow outside the clipped group, since those of the marks stand above its top edge.
  return (
    <>
      <defs>
        <clipPath id={clipId}>
          <rect x={left} y={top} width={right - left} height={bottom - top} />
        </clipPath>
        <Fade id={`${clipId}-flight`} color="var(--primary)" from={0.28} to={0.02} />
        <Fade id={`${clipId}-terrain`} color="var(--muted-foreground)" from={0.55} to={0.25} />
      </defs>

      <Axes scales={scales} altitudeTicks={altitudeTicks} />

      <g clipPath={`url(#${clipId})`} className="fill-none">
        {marks.map(({ at, label, markX, color, line }) => (
          <line
            key={`${label} ${at}`}
            x1={markX}
            x2={markX}
            y1={top}
            y2={bottom}
            className={`stroke-current ${color} ${line}`}
          />
        ))}
        {safeAltitudeFt !== null && (
          <line
            x1={left}
            x2={right}
            y1={y(safeAltitudeFt)}
            y2={y(safeAltitudeFt)}
            className="stroke-destructive"
          />
        )}
        <path d={paths.terrain.area} fill={`url(#${clipId}-terrain)`} />
        <path d={paths.terrain.line} className="stroke-muted-foreground" />
        <path d={paths.legSafe} className="stroke-warning [stroke-dasharray:4_3]" />
        <path d={paths.flight.area} fill={`url(#${clipId}-flight)`} />
        <path d={paths.flight.line} className="stroke-primary stroke-2" strokeLinejoin="round" />
      </g>

      {marks.map(({ at, label, markX, color, anchor }) => (
        <text
          key={`${label} ${at}`}
          x={Math.min(markX, right - BUTTONS_PX)}
          y={top - 6}
          textAnchor={anchor}
          className={`fill-current font-semibold ${color}`}
        >
          {label}
        </text>
      ))}
      {safeAltitudeFt !== null && (
        <text
          x={right - 4}
          y={y(safeAltitudeFt) - 5}
          textAnchor="end"
          className="fill-destructive stroke-popover stroke-5 font-medium [paint-order:stroke]"
        >
          {t('profile.safeAltitude')} {units.altitude(safeAltitudeFt)}
        </text>
      )}
    </>
  );
});

/**
 * Runs from the top of the filled shape to its bottom, not of the plot: gradient coordinates from
 * 0 to 1 refer to the bounding box of the shape.
 */
function Fade({ id, color, from, to }: { id: string; color: string; from: number; to: number }) {
  return (
    <linearGradient id={id} x1="0" y1="0" x2="0" y2="1">
      <stop offset="0" style={{ stopColor: color, stopOpacity: from }} />
      <stop offset="1" style={{ stopColor: color, stopOpacity: to }} />
    </linearGradient>
  );
}

function Axes({ scales, altitudeTicks }: { scales: ChartScales; altitudeTicks: number }) {
  const units = useUnits();
  const { x, y, left, right, bottom, view, maxFt } = scales;
  // One label for each 90 pixels, but between 2 and 8: a plot 500 wide gets 5, one 100 wide gets 2
  // instead of 1, and one 1000 wide gets 8 instead of 11.
  const distanceCount = Math.min(8, Math.max(2, Math.floor((right - left) / TICK_SPACING_PX)));
  // One nautical mile in the pilot's unit, 1.852 for kilometres. Ticks are sought with this factor
  // so that the labels are round in the unit shown, while their positions stay in nautical miles.
  const perNm = units.distanceF(1);
  const distanceStep = niceTickStep((view.to - view.from) * perNm, distanceCount);
  // Whole steps need no decimals. With a step of 0.5 the labels need one, or 1.5 would be rounded
  // to a whole number.
  const distanceDecimals = Number.isInteger(distanceStep) ? 0 : 1;

  return (
    <g className="fill-muted-foreground">
      {ticksIn(units.altitudeF(1), 0, maxFt, altitudeTicks).map((altitudeFt) => (
        <g key={altitudeFt}>
          <line
            x1={left}
            x2={right}
            y1={y(altitudeFt)}
            y2={y(altitudeFt)}
            className="stroke-border [stroke-dasharray:2_4]"
          />
          <text x={left - 8} y={y(altitudeFt)} dy="0.35em" textAnchor="end">
            {units.altitude(altitudeFt)}
          </text>
        </g>
      ))}
      {ticksIn(perNm, view.from, view.to, distanceCount).map((distanceNm) => (
        <text
          key={distanceNm}
          x={Math.min(x(distanceNm), right - LAST_LABEL_INSET_PX)}
          y={bottom + 14}
          textAnchor="middle"
        >
          {units.distance(distanceNm, distanceDecimals)}
        </text>
      ))}
    </g>
  );
}
