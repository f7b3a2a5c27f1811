import { CEILING_FT } from '@app/stores/launch/nextLayer';
import { clamp } from '@common/math/clamp';
import type { KeyboardEvent, ReactNode } from 'react';

const STEPS_FT: Record<string, number> = {
  ArrowUp: 500,
  ArrowRight: 500,
  ArrowDown: -500,
  ArrowLeft: -500,
  PageUp: 5000,
  PageDown: -5000,
};
const REMOVE_KEYS = ['Delete', 'Backspace'];

interface LayerHandleProps {
  label: string;
  altitudeFt: number;
  /** The altitude in words. */
  text: string;
  onMove: (altitudeFt: number) => void;
  onRemove: () => void;
  onSelect: () => void;
  /** The layer's drawing, which the pointer moves by itself. */
  children: ReactNode;
}

/** Lets the keyboard reach a layer of the chart, move it and remove it. */
export function LayerHandle({
  label,
  altitudeFt,
  text,
  onMove,
  onRemove,
  onSelect,
  children,
}: LayerHandleProps) {
  const remove = (handle: SVGGElement) => {
    const { nextElementSibling, previousElementSibling } = handle;
    onRemove();
    // The drawing itself can stay, and show the layer that moves up.
    requestAnimationFrame(() => {
      if (handle.isConnected) return;
      const neighbour = nextElementSibling ?? previousElementSibling;
      if (neighbour instanceof SVGElement) neighbour.focus();
    });
  };
  const onKeyDown = (event: KeyboardEvent<SVGGElement>) => {
    const stepFt = STEPS_FT[event.key];
    if (stepFt) onMove(clamp(altitudeFt + stepFt, 0, CEILING_FT));
    else if (REMOVE_KEYS.includes(event.key)) remove(event.currentTarget);
    else return;
    event.preventDefault();
  };
  return (
    <g
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-orientation="vertical"
      aria-valuemin={0}
      aria-valuemax={CEILING_FT}
      aria-valuenow={altitudeFt}
      aria-valuetext={text}
      className="rounded-sm"
      // A press of the pointer chooses the layer only where it does not move it.
      onFocus={({ currentTarget }) => currentTarget.matches(':focus-visible') && onSelect()}
      onKeyDown={onKeyDown}
    >
      {children}
    </g>
  );
}
