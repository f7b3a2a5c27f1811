import type { FlightStripContentSize, FlightStripGrip } from '@common/app/flightStrip';
import { clamp } from '@common/math/clamp';
import type { Point, Rectangle } from 'electron';

export const MIN_STRIP_SIZE = { width: 260, height: 40 };
/** At less than this share of its natural size, the strip's small print can't be read. */
const MIN_SCALE = 0.8;
/** How much of the strip stays on the screen at its sides, so that it can be dragged back. */
const KEPT_WIDTH = 80;

/** Moves the strip as little as needed to keep it within reach. */
export function clampStripBounds(bounds: Rectangle, workArea: Rectangle): Rectangle {
  const keep = Math.min(KEPT_WIDTH, bounds.width);
  const right = workArea.x + workArea.width;
  const bottom = workArea.y + workArea.height;
  return {
    ...bounds,
    x: clamp(bounds.x, workArea.x - bounds.width + keep, right - keep),
    y: clamp(bounds.y, workArea.y, Math.max(workArea.y, bottom - bounds.height)),
  };
}

/** The smallest window in which the content can be read, in the content's proportions. */
export function smallestStripSize(content: FlightStripContentSize): FlightStripContentSize {
  const scale = Math.max(
    MIN_SCALE,
    MIN_STRIP_SIZE.width / content.width,
    MIN_STRIP_SIZE.height / content.height,
  );
  return scaled(content, scale);
}

/** The window's size for the content at a scale, but never too small to be read. */
export function fitStripSize(content: FlightStripContentSize, scale: number) {
  const wanted = scaled(content, scale);
  const smallest = smallestStripSize(content);
  return wanted.width < smallest.width ? smallest : wanted;
}

const scaled = ({ width, height }: FlightStripContentSize, scale: number) => ({
  width: Math.round(width * scale),
  height: Math.round(height * scale),
});

/** Whether the cursor lies on a grip of the strip whose content begins at `origin`. */
export function isOnGrip(cursor: Point, origin: Point, grips: FlightStripGrip[]): boolean {
  const x = cursor.x - origin.x;
  const y = cursor.y - origin.y;
  return grips.some(
    (grip) => x >= grip.x && x < grip.x + grip.width && y >= grip.y && y < grip.y + grip.height,
  );
}
