import type { EventEmitter } from 'node:events';
import type { Event } from 'electron';

/** Emits an event whose usual outcome a listener can prevent, and answers whether one did. */
export function emitPreventable(
  emitter: EventEmitter,
  name: string,
  details: object = {},
  ...args: unknown[]
): boolean {
  let defaultPrevented = false;
  const event: Event = {
    ...details,
    preventDefault() {
      defaultPrevented = true;
    },
    get defaultPrevented() {
      return defaultPrevented;
    },
  };
  emitter.emit(name, event, ...args);
  return defaultPrevented;
}
