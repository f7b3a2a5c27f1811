import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TurnKnob } from './useWheelCommands';
import { wheelSteps } from './wheelSteps';

/** Has the wheel turn a knob while the pointer is over the element that gets the answered `ref`. */
export function useKnobWheel(turn: TurnKnob | undefined) {
  const [element, setElement] = useState<HTMLElement | null>(null);
  const carry = useRef(0);
  const isAdjustable = turn !== undefined;

  const turnBy = useEffectEvent(({ deltaX, deltaY, shiftKey, target }: WheelEvent) => {
    const { steps, carry: rest } = wheelSteps(carry.current, deltaY || deltaX);
    carry.current = rest;
    const isOnCoarse = target instanceof Element && target.closest('[data-coarse-step]') !== null;
    for (let step = 0; step < Math.abs(steps); step++)
      turn?.(-Math.sign(steps), shiftKey || isOnCoarse);
  });

  useEffect(() => {
    if (!element || !isAdjustable) return;
    // React listens passively, and then the map below would zoom.
    const onWheel = (event: WheelEvent) => {
      event.preventDefault();
      event.stopPropagation();
      turnBy(event);
    };
    element.addEventListener('wheel', onWheel, { passive: false });
    return () => element.removeEventListener('wheel', onWheel);
  }, [element, isAdjustable]);

  return setElement;
}
