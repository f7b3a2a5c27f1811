import { clamp } from '@common/math/clamp';
import type { ViewWindow } from './chartScales';

/** The shortest stretch that a chart of a route shows. */
export const minViewSpanNm = (totalNm: number): number =>
  Math.min(totalNm, Math.max(5, totalNm / 200));

/**
 * The view wider or narrower by a factor, with the anchor where it was across the plot. Null stands for
 * the whole route.
 */
export function zoomView(
  view: ViewWindow | null,
  totalNm: number,
  anchorNm: number,
  factor: number,
): ViewWindow | null {
  const { from, to } = view ?? { from: 0, to: totalNm };
  const spanNm = clamp((to - from) * factor, minViewSpanNm(totalNm), totalNm);
  if (spanNm >= totalNm) return null;
  const share = to > from ? (anchorNm - from) / (to - from) : 0.5;
  return placeView(anchorNm - share * spanNm, spanNm, totalNm);
}

/** A view of the given length that begins there, or as near as the route allows. */
export function placeView(fromNm: number, spanNm: number, totalNm: number): ViewWindow {
  const from = clamp(fromNm, 0, Math.max(0, totalNm - spanNm));
  return { from, to: from + spanNm };
}

export const centreOf = ({ from, to }: ViewWindow): number => (from + to) / 2;
