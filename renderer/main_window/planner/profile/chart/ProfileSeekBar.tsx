/*
 * Draws the whole route in a thin strip, frames the stretch in view, and turns presses, drags and
 * keys into a distance handed to `onSeek`. It keeps no position of its own: the frame moves only
 * when the parent passes a new `view`. One set of scales over the full route serves both
 * directions, from distance to pixel for drawing and from pixel to distance for seeking.
 */
import { pointIn } from '@app/ui/pagePixels';
import { clamp } from '@common/math/clamp';
import { type KeyboardEvent, memo, type PointerEvent, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProfileRow } from '../profileRows';
import { chartScales, type ViewWindow } from './chartScales';
import { groundPaths, seriesPaths } from './seriesPaths';
import { centreOf } from './viewWindow';

const HEIGHT_PX = 18;
/**
 * On a long route the frame can shrink below this: a two-hundredth of a 300 px plot is 1.5 px,
 * which is drawn as 2.
 */
const MIN_FRAME_PX = 2;
/** How far an arrow key moves the window, of its length. */
const KEY_STEP = 0.25;

interface ProfileSeekBarProps {
  rows: readonly ProfileRow[];
  totalNm: number;
  maxFt: number;
  view: ViewWindow;
  width: number;
  left: number;
  right: number;
  /** The distance on which the window is to be centred. */
  onSeek: (distanceNm: number) => void;
}

/** The whole route in miniature, with the stretch that the chart above shows. */
export function ProfileSeekBar({
  rows,
  totalNm,
  maxFt,
  view,
  width,
  left,
  right,
  onSeek,
}: ProfileSeekBarProps) {
  const { t } = useTranslation();
  // `view` is left out on purpose of the dependencies: the scales cover 0 to `totalNm` whatever is
  // framed, so they stay the same object while the window moves and `Miniature` need not build its
  // paths again.
  const scales = useMemo(
    () => chartScales({ left, right, top: 2, bottom: HEIGHT_PX }, { from: 0, to: totalNm }, maxFt),
    [left, right, totalNm, maxFt],
  );
  const centreNm = centreOf(view);
  const stepNm = (view.to - view.from) * KEY_STEP;
  // For a view from 100 to 200 nm the centre is 150 and the step 25, so the right arrow asks for
  // 175. `handleKeyDown` clamps the result to the route.
  const targets: Partial<Record<string, number>> = {
    ArrowLeft: centreNm - stepNm,
    ArrowDown: centreNm - stepNm,
    ArrowRight: centreNm + stepNm,
    ArrowUp: centreNm + stepNm,
    Home: 0,
    End: totalNm,
  };

  // `invertX` clamps to the route, so a press in the margin left of `left` gives 0 and one right
  // of `right` gives `totalNm`.
  const seek = (event: PointerEvent<HTMLElement>) =>
    onSeek(scales.invertX(pointIn(event.currentTarget, event).x));
  const handleKeyDown = (event: KeyboardEvent) => {
    const target = targets[event.key];
    // Other keys, Tab among them, keep their normal effect because this returns before
    // `preventDefault`.
    if (target === undefined) return;
    event.preventDefault();
    onSeek(clamp(target, 0, totalNm));
  };

  return (
    <div
      role="slider"
      tabIndex={0}
      aria-label={t('profile.seek')}
      aria-valuemin={0}
      aria-valuemax={Math.round(totalNm)}
      aria-valuenow={Math.round(centreNm)}
      className="shrink-0 cursor-pointer touch-none select-none rounded-sm"
      style={{ height: HEIGHT_PX }}
      onPointerDown={(event) => {
        if (event.button !== 0) return;
        // The capture keeps the drag going outside the strip. It also marks the drag for the move
        // handler, so plain hovering seeks nothing, and the browser drops it on release, which is
        // why there is no handler for that.
        event.currentTarget.setPointerCapture(event.pointerId);
        seek(event);
      }}
      onPointerMove={(event) => {
        if (event.currentTarget.hasPointerCapture(event.pointerId)) seek(event);
      }}
      onKeyDown={handleKeyDown}
    >
      <svg aria-hidden width={width} height={HEIGHT_PX} className="block">
        <rect x={left} width={right - left} height={HEIGHT_PX} rx={3} className="fill-secondary" />
        <Miniature rows={rows} scales={scales} />
        <rect
          x={scales.x(view.from)}
          y={0.5}
          width={Math.max(MIN_FRAME_PX, scales.x(view.to) - scales.x(view.from))}
          height={HEIGHT_PX - 1}
          rx={2}
          className="fill-primary/20 stroke-primary"
        />
      </svg>
    </div>
  );
}

/**
 * Memoised because both paths run over all rows. The ground breaks where its height is unknown,
 * while the altitude line joins across such rows.
 */
const Miniature = memo(function Miniature({
  rows,
  scales,
}: {
  rows: readonly ProfileRow[];
  scales: ReturnType<typeof chartScales>;
}) {
  return (
    <>
      <path d={groundPaths(rows, scales).area} className="fill-muted-foreground/40" />
      <path
        d={seriesPaths(rows, ({ altitude }) => altitude, scales).line}
        className="fill-none stroke-primary"
      />
    </>
  );
});
