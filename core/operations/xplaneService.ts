import type { EventName } from '@common/bridge/table';
import type { SimActionResult } from '@common/sim/simActions';
import { errorText } from '@common/text/errors';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, CallSender, OperationRegistry, PayloadOf } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { XPlaneService } from '@core/sim/xplaneService';
import type { StripWindow } from '@core/windows/flightStrip/stripWindow';

interface XPlaneServiceOperationDeps {
  xplaneService: XPlaneService;
  flightStrip: {
    openedBy(context: CallContext): Pick<StripWindow, 'setSimulatorConnected'> | null;
  };
  logger: Logger;
}

/** The running simulator. Its state and traffic go only to the pages and tablets that asked. */
export function registerXPlaneServiceOperations(
  registry: OperationRegistry,
  { xplaneService, flightStrip, logger }: XPlaneServiceOperationDeps,
): void {
  registry.handle('xplaneService:setPort', (_context, value) => {
    const port = Number(value);
    if (Number.isInteger(port) && port >= 1 && port <= 65_535) xplaneService.setPort(port);
  });
  registry.handle('xplaneService:isAPIAvailable', () => xplaneService.isAPIAvailable());
  registry.handle('xplaneService:getCapabilities', () => xplaneService.getCapabilities());

  registry.handle('xplaneService:getDataref', (_context, name) =>
    isName(name) ? xplaneService.getDataref(name) : null,
  );
  registry.handle('xplaneService:setDataref', (_context, name, value) =>
    isName(name)
      ? xplaneService.setDataref(name, value)
      : { success: false, error: 'Invalid dataref name' },
  );
  registry.handle('xplaneService:commandExists', (_context, name) =>
    isName(name) ? xplaneService.commandExists(name) : false,
  );
  registry.handle('xplaneService:activateCommand', (_context, name, duration) =>
    isName(name)
      ? xplaneService.activateCommand(name, typeof duration === 'number' ? duration : 0)
      : { success: false, error: 'Invalid command name' },
  );

  function attempt(failure: string, run: () => void): SimActionResult {
    try {
      run();
      return { success: true };
    } catch (error) {
      logger.main.error(failure, error);
      return { success: false, error: errorText(error) };
    }
  }

  /** Sends to the caller alone, and ends its subscriptions once it has gone. */
  function replyTo({ sender }: CallContext) {
    const key = subscriberKey(sender);
    return <Name extends EventName>(name: Name, ...payload: PayloadOf<Name>): void => {
      if (sender.isDestroyed()) xplaneService.unsubscribe(key);
      else sendToPage(sender, name, ...payload);
    };
  }

  registry.handle('xplaneService:startStateStream', (context) =>
    attempt('Failed to start X-Plane state stream', () => {
      const reply = replyTo(context);
      xplaneService.startStateStream(subscriberKey(context.sender), {
        onStateUpdate: (state) => reply('xplaneService:stateUpdate', state),
        onConnectionChange(isConnected) {
          reply('xplaneService:connectionChange', isConnected);
          flightStrip.openedBy(context)?.setSimulatorConnected(isConnected);
        },
        onStateClear: () => reply('xplaneService:stateClear'),
      });
    }),
  );
  registry.handle('xplaneService:stopStateStream', ({ sender }) =>
    attempt('Failed to stop X-Plane state stream', () =>
      xplaneService.stopStateStream(subscriberKey(sender)),
    ),
  );
  registry.handle('xplaneService:setTrafficEnabled', (context, isEnabled) =>
    attempt('Failed to toggle X-Plane traffic stream', () => {
      const reply = replyTo(context);
      xplaneService.setTrafficEnabled(
        subscriberKey(context.sender),
        isEnabled === true ? (snapshot) => reply('xplaneService:trafficUpdate', snapshot) : null,
      );
    }),
  );
  registry.handle('xplaneService:forceReconnect', () =>
    attempt('Failed to force X-Plane state stream reconnect', xplaneService.forceReconnect),
  );
  registry.handle('xplaneService:isStreamConnected', () => xplaneService.isStreamConnected());
}

const isName = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Tablets have texts of their own, under which they are also reported gone. */
const subscriberKey = ({ id }: CallSender): string =>
  typeof id === 'string' ? id : `webcontents:${id}`;
