import { PointerSensor, type PointerSensorProps } from '@dnd-kit/core';
import { flushSync } from 'react-dom';

/**
 * Carries out each movement at once. Otherwise a row that is dragged and let go within a frame or two
 * falls where the pointer was before.
 */
export class PromptPointerSensor extends PointerSensor {
  constructor(props: PointerSensorProps) {
    super({
      ...props,
      onStart: (...start) => flushSync(() => props.onStart(...start)),
      onMove: (...move) => flushSync(() => props.onMove(...move)),
    });
  }
}
