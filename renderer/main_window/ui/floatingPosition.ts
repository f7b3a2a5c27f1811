import { clamp } from '@common/math/clamp';
import { pageRect, windowSize } from './pagePixels';

/** A card's top-left corner in the window, in px; null is the card's own default place. */
export type FloatingPosition = { x: number; y: number } | null;

type Point = NonNullable<FloatingPosition>;

/** How far the pointer moves before a press becomes a drag, in px, both axes together. */
export const FLOATING_DRAG_THRESHOLD = 5;
/** The room that a card keeps from the window's edges and from what is docked there, in px. */
const FLOATING_EDGE_MARGIN = 16;

interface FloatingLimits {
  windowWidth: number;
  windowHeight: number;
  /** The right edge of the map's controls in the lower left corner. */
  controlsRight: number;
  /** The lower edge of the panel docked at the map's top. */
  topDockBottom: number;
}

/** The allowed place nearest to a point. A card larger than the room keeps its top-left corner. */
export function clampFloatingPosition(
  point: Point,
  card: { width: number; height: number },
  limits: FloatingLimits,
): Point {
  const margin = FLOATING_EDGE_MARGIN;
  const left = margin + limits.controlsRight;
  const top = margin + limits.topDockBottom;
  const right = Math.max(left, limits.windowWidth - card.width - margin);
  const bottom = Math.max(top, limits.windowHeight - card.height - margin);
  return {
    x: clamp(point.x, left, right),
    y: clamp(point.y, top, bottom),
  };
}

/** Reads the limits of the window as it stands. */
export function measureFloatingLimits(): FloatingLimits {
  const controls = document.querySelectorAll('.maplibregl-ctrl-bottom-left .maplibregl-ctrl-group');
  const controlEdges = [...controls]
    .map(pageRect)
    .filter((bounds) => bounds.width > 0)
    .map((bounds) => bounds.right);
  const { width, height } = windowSize();
  const dock = topDock();
  return {
    windowWidth: width,
    windowHeight: height,
    controlsRight: Math.max(0, ...controlEdges),
    topDockBottom: dock ? pageRect(dock).bottom : 0,
  };
}

export function topDock(): Element | null {
  return document.querySelector('[data-map-dock="top"]');
}
