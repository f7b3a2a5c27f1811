import { type PointerEvent, useRef } from 'react';
import { chartYToAltitude } from './altitudeScale';

/** In the units of the chart: a press that moves less chooses the layer. */
const THRESHOLD = 3;

interface LayerPress {
  /** In the units of the chart. */
  startY: number;
  hasMoved: boolean;
  onDrag: (altitudeFt: number) => void;
  onChoose: () => void;
}

/** Tells a press that chooses a layer from one that moves it. */
export function useLayerDrag() {
  const press = useRef<LayerPress | null>(null);

  /** For a part of a layer: where its drags go, and what a press without one does. */
  const grip = (onDrag: LayerPress['onDrag'], onChoose: LayerPress['onChoose']) => ({
    onPointerDown: (event: PointerEvent<SVGElement>) => {
      event.stopPropagation();
      event.currentTarget.setPointerCapture(event.pointerId);
      press.current = { startY: chartYOf(event), hasMoved: false, onDrag, onChoose };
    },
    onPointerMove: (event: PointerEvent<SVGElement>) => {
      const { current } = press;
      if (!current) return;
      const y = chartYOf(event);
      current.hasMoved ||= Math.abs(y - current.startY) >= THRESHOLD;
      if (current.hasMoved) current.onDrag(chartYToAltitude(y));
    },
    onPointerUp: () => {
      const { current } = press;
      press.current = null;
      if (current && !current.hasMoved) current.onChoose();
    },
    onPointerCancel: () => {
      press.current = null;
    },
    // The card below takes clicks as choosing nothing.
    onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
  });
  return grip;
}

function chartYOf({ clientX, clientY, currentTarget }: PointerEvent<SVGElement>): number {
  const toChart = currentTarget.ownerSVGElement?.getScreenCTM()?.inverse();
  return new DOMPoint(clientX, clientY).matrixTransform(toChart).y;
}
