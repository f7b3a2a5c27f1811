import type { EventName, OperationName } from '@common/bridge/table';
import { createTestLogger } from '@core/logging/testLogger';
import { type CallContext, createOperationRegistry } from './registry';

type Handler = (context: CallContext, ...args: unknown[]) => unknown;

/** A registry whose operations a test can call as a window would. */
export function createTestRegistry(logger = createTestLogger()) {
  const handlers = new Map<string, Handler>();
  const events: [name: EventName, ...payload: unknown[]][] = [];
  const register = (name: string, handler: Handler) => {
    handlers.set(name, handler);
  };
  const window: CallContext = {
    sender: {
      id: 1,
      isDestroyed: () => false,
      // The registry sends only events of the table.
      send: (name, ...payload) => events.push([name as EventName, ...payload]),
    },
  };
  const registry = createOperationRegistry(
    { handle: register, on: register, pages: () => [window.sender] },
    logger,
  );

  return {
    registry,
    /** What was sent to all windows. */
    events,
    callAs: (context: CallContext, name: OperationName, ...args: unknown[]) =>
      handlers.get(name)?.(context, ...args),
    call: (name: OperationName, ...args: unknown[]) => handlers.get(name)?.(window, ...args),
  };
}
