/*
 * Lets pages and tablets question and steer the running simulator through the X-Plane service.
 * Questions go through ask, which replaces a failure with a neutral answer; actions go through
 * act, which turns it into an unsuccessful result with its text. Streams are kept in the service
 * under a key made from the sender, so starting and stopping must derive the same key. Updates
 * travel back through replyTo, which ends the subscription when it finds the sender gone.
 */
import type { EventName } from '@common/bridge/table';
import type { SimActionResult } from '@common/sim/simActions';
import { errorText } from '@common/text/errors';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, CallSender, OperationRegistry, PayloadOf } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { Launches } from '@core/sim/launcher/launches';
import type { XPlaneService } from '@core/sim/xplaneService';
import type { StripWindow } from '@core/windows/flightStrip/stripWindow';
import { isFilledText } from './checks';

interface XPlaneServiceOperationDeps {
  xplaneService: XPlaneService;
  launches: Pick<Launches, 'changeFlight'>;
  flightStrip: {
    openedBy(context: CallContext): Pick<StripWindow, 'setSimulatorConnected'> | null;
  };
  logger: Logger;
}

/** The running simulator. Its state and traffic go only to the pages and tablets that asked. */
export function registerXPlaneServiceOperations(
  registry: OperationRegistry,
  { xplaneService, launches, flightStrip, logger }: XPlaneServiceOperationDeps,
): void {
  /** Answers for the service where it fails. */
  async function ask<Answer>(
    question: () => Answer | Promise<Answer>,
    fallback: Answer,
    failure?: string,
  ): Promise<Answer> {
    try {
      // The await has to stay inside the try: returning the bare promise would let a rejection
      // pass the catch.
      return await question();
    } catch (error) {
      // Without a failure text the fallback is given silently, as for datarefs and commands that
      // are looked up by name.
      if (failure) logger.main.error(failure, error);
      return fallback;
    }
  }

  async function act(
    action: () => Promise<SimActionResult>,
    failure: string,
  ): Promise<SimActionResult> {
    try {
      return await action();
    } catch (error) {
      logger.main.error(failure, error);
      return { success: false, error: errorText(error) };
    }
  }

  // Wraps a synchronous change for act, so that an exception thrown by it also becomes an
  // unsuccessful result.
  const switchStream = (change: () => void, failure: string) =>
    act(async () => {
      change();
      return { success: true };
    }, failure);

  registry.handle('xplaneService:setPort', (_context, value) => {
    // Text is converted too, so "8086" gives 8086. An empty text or null becomes 0 and fails the
    // range, and 80.5 is no integer; in these cases the port stays unchanged.
    const port = Number(value);
    if (Number.isInteger(port) && port >= 1 && port <= 65_535) xplaneService.setPort(port);
  });
  registry.handle('xplaneService:isAPIAvailable', () =>
    ask(() => xplaneService.isAPIAvailable(), false, 'Failed to check X-Plane API:'),
  );
  registry.handle('xplaneService:getCapabilities', () =>
    ask(() => xplaneService.getCapabilities(), null, 'Failed to get capabilities:'),
  );
  registry.handle('xplaneService:startFlight', (_context, flight) => launches.changeFlight(flight));

  registry.handle('xplaneService:getDataref', (_context, name) =>
    isFilledText(name) ? ask(() => xplaneService.getDataref(name), null) : null,
  );
  registry.handle('xplaneService:setDataref', (_context, name, value) =>
    isFilledText(name)
      ? act(() => xplaneService.setDataref(name, value), 'Failed to set X-Plane dataref')
      : { success: false, error: 'Invalid dataref name' },
  );
  registry.handle('xplaneService:commandExists', (_context, name) =>
    isFilledText(name) ? ask(() => xplaneService.commandExists(name), false) : false,
  );
  registry.handle('xplaneService:activateCommand', (_context, name, seconds) => {
    if (!isFilledText(name)) return { success: false, error: 'Invalid command name' };
    // A missing duration, or one that is not a number, counts as 0 seconds.
    const duration = typeof seconds === 'number' ? seconds : 0;
    return act(
      () => xplaneService.activateCommand(name, duration),
      'Failed to activate X-Plane command',
    );
  });

  /** Sends to the caller alone, and ends its subscriptions once it has gone. */
  function replyTo({ sender }: CallContext) {
    // A sender with the numeric id 7 gets the key "webcontents:7"; an id that is text is used as
    // it stands.
    const key = subscriberKey(sender);
    return <Name extends EventName>(name: Name, ...payload: PayloadOf<Name>): void => {
      // Noticed only when there is something to send, so a sender that has gone keeps its
      // subscription until the next update.
      if (sender.isDestroyed()) xplaneService.unsubscribe(key);
      else sendToPage(sender, name, ...payload);
    };
  }

  registry.handle('xplaneService:startStateStream', (context) =>
    switchStream(() => {
      const reply = replyTo(context);
      // Subscribed under the key that stopStateStream and replyTo later pass to unsubscribe; a
      // different key would leave the subscription running.
      xplaneService.startStateStream(subscriberKey(context.sender), {
        onStateUpdate: (state) => reply('xplaneService:stateUpdate', state),
        onConnectionChange(isConnected) {
          reply('xplaneService:connectionChange', isConnected);
          // Looked up at each change of connection, since the strip may be opened or closed while
          // the stream runs. Without one, only the page is told.
          flightStrip.openedBy(context)?.setSimulatorConnected(isConnected);
        },
        onStateClear: () => reply('xplaneService:stateClear'),
      });
    }, 'Failed to start X-Plane state stream'),
  );
  registry.handle('xplaneService:stopStateStream', ({ sender }) =>
    switchStream(
      () => xplaneService.unsubscribe(subscriberKey(sender)),
      'Failed to stop X-Plane state stream',
    ),
  );
  // Only the exact value true subscribes. Anything else passes null in place of the callback,
  // under the same key as the state stream.
  registry.handle('xplaneService:setTrafficEnabled', (context, isEnabled) =>
    switchStream(() => {
      const reply = replyTo(context);
      xplaneService.setTrafficEnabled(
        subscriberKey(context.sender),
        isEnabled === true ? (snapshot) => reply('xplaneService:trafficUpdate', snapshot) : null,
      );
    }, 'Failed to toggle X-Plane traffic stream'),
  );
  // Passed on as a bare function, so forceReconnect must work without its object as "this"; the
  // same goes for isStreamConnected below.
  registry.handle('xplaneService:forceReconnect', () =>
    switchStream(xplaneService.forceReconnect, 'Failed to force X-Plane state stream reconnect'),
  );
  registry.handle('xplaneService:isStreamConnected', () =>
    ask(xplaneService.isStreamConnected, false),
  );
}

/** Tablets have texts of their own, under which they are also reported gone. */
const subscriberKey = ({ id }: CallSender): string =>
  typeof id === 'string' ? id : `webcontents:${id}`;
