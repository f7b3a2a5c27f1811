/*
 * Binds the X-Plane service to the calls that pages and tablets make over the bridge. Arguments
 * are checked by a schema before a handler runs, and refused ones get the fixed answer given
 * beside it where there is one. Questions go through ask, which turns a failure into a fallback
 * value, while actions and stream switches go through act, which turns it into a failed result.
 * Stream events travel the other way, to the caller that subscribed, under a key made from its
 * sender.
 */
import type { EventName } from '@common/bridge/table';
import type { DatarefValue, SimActionResult } from '@common/sim/simActions';
import { errorText } from '@common/text/errors';
import { filledText } from '@core/bridge/checks';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, CallSender, PayloadOf, Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import type { StripWindow } from '@core/windows/flightStrip/stripWindow';
import { z } from 'zod';
import type { Launches } from './launcher/launches';
import type { LaunchesUnderWay } from './launcher/launchesUnderWay';
import { isDatarefValue } from './webApi/datarefValue';
import type { XPlaneService } from './xplaneService';

interface XPlaneServiceOperationDeps {
  xplaneService: XPlaneService;
  launches: Pick<Launches, 'changeFlight'>;
  launchesUnderWay: Pick<LaunchesUnderWay, 'follow'>;
  flightStrip: {
    openedBy(context: CallContext): Pick<StripWindow, 'setSimulatorConnected'> | null;
  };
  logger: Logger;
}

/**
 * Coerces first, so '8099' passes as 8099, while 'eighty' becomes NaN and is refused.
 */
const port = z.coerce.number().int().min(1).max(65_535);
const oneName = z.tuple([filledText]);

/** The running simulator. Its state and traffic go only to the pages and tablets that asked. */
export function registerXPlaneServiceOperations(
  { handle }: Registrar,
  { xplaneService, launches, launchesUnderWay, flightStrip, logger }: XPlaneServiceOperationDeps,
): void {
  /** Answers for the service where it fails. */
  async function ask<Answer>(
    question: () => Answer | Promise<Answer>,
    fallback: Answer,
    failure?: string,
  ): Promise<Answer> {
    try {
      // The await has to stay inside the try: a bare return would let a rejected promise pass the
      // catch and reach the caller.
      return await question();
    } catch (error) {
      // Without a failure text the fallback is given silently, as for a dataref or command that is
      // merely looked up.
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

  // The change runs inside an async function, so even an error thrown at once becomes a rejection
  // that act can catch and report.
  const switchStream = (change: () => void, failure: string) =>
    act(async () => {
      change();
      return { success: true };
    }, failure);

  handle('xplaneService:setPort', z.tuple([port]), ([next]) => xplaneService.setPort(next), {
    answer: undefined,
  });
  handle('xplaneService:isAPIAvailable', () =>
    ask(() => xplaneService.isAPIAvailable(), false, 'Failed to check X-Plane API:'),
  );
  handle('xplaneService:getCapabilities', () =>
    ask(() => xplaneService.getCapabilities(), null, 'Failed to get capabilities:'),
  );
  // The flight passes through unchecked as unknown. The signal comes from follow, which ties the
  // change to the sender that asked for it.
  handle('xplaneService:startFlight', z.tuple([z.unknown()]), ([flight], { sender }) =>
    launchesUnderWay.follow(sender, (signal) => launches.changeFlight(flight, signal)),
  );

  handle(
    'xplaneService:getDataref',
    oneName,
    ([name]) => ask(() => xplaneService.getDataref(name), null),
    { answer: null },
  );
  handle(
    'xplaneService:setDataref',
    z.tuple([filledText, z.custom<DatarefValue>(isDatarefValue)]),
    ([name, value]) =>
      act(() => xplaneService.setDataref(name, value), 'Failed to set X-Plane dataref'),
    { answer: { success: false, error: 'Invalid dataref name' } },
  );
  handle(
    'xplaneService:commandExists',
    oneName,
    ([name]) => ask(() => xplaneService.commandExists(name), false),
    { answer: false },
  );
  // Seconds that are left out or are no number become 0 instead of refusing the call, so just a
  // bad name leads to the fixed answer.
  handle(
    'xplaneService:activateCommand',
    z.tuple([filledText, z.number().catch(0)]),
    ([name, seconds]) =>
      act(() => xplaneService.activateCommand(name, seconds), 'Failed to activate X-Plane command'),
    { answer: { success: false, error: 'Invalid command name' } },
  );

  /** Sends to the caller alone, and ends its subscriptions once it has gone. */
  function replyTo({ sender }: CallContext) {
    // Sender id 1 gives 'webcontents:1', and a tablet's 'remote:x' stays as it is. State, traffic
    // and unsubscribing must use this same key, or a caller that leaves would go on being served.
    const key = subscriberKey(sender);
    return <Name extends EventName>(name: Name, ...payload: PayloadOf<Name>): void => {
      // Checked at each event, because the sender may go at any time after it subscribed. A caller
      // that vanished without stopping is therefore dropped at the next event meant for it.
      if (sender.isDestroyed()) xplaneService.unsubscribe(key);
      else sendToPage(sender, name, ...payload);
    };
  }

  handle('xplaneService:startStateStream', (_args, context) =>
    switchStream(() => {
      const reply = replyTo(context);
      xplaneService.startStateStream(subscriberKey(context.sender), {
        onStateUpdate: (state) => reply('xplaneService:stateUpdate', state),
        onConnectionChange(isConnected) {
          reply('xplaneService:connectionChange', isConnected);
          // Tells the window as well as the page, if this caller is the flight strip. For others
          // openedBy gives null and nothing more happens.
          flightStrip.openedBy(context)?.setSimulatorConnected(isConnected);
        },
        onStateClear: () => reply('xplaneService:stateClear'),
      });
    }, 'Failed to start X-Plane state stream'),
  );
  // Ends the caller's traffic too, since both subscriptions stand under one key. Other callers
  // keep theirs.
  handle('xplaneService:stopStateStream', (_args, { sender }) =>
    switchStream(
      () => xplaneService.unsubscribe(subscriberKey(sender)),
      'Failed to stop X-Plane state stream',
    ),
  );
  // Anything but a boolean counts as false, so the text 'true' turns traffic off and still
  // succeeds.
  handle(
    'xplaneService:setTrafficEnabled',
    z.tuple([z.boolean().catch(false)]),
    ([isEnabled], context) =>
      switchStream(() => {
        const reply = replyTo(context);
        // Null takes away the traffic listener alone; the caller's state stream is left running.
        xplaneService.setTrafficEnabled(
          subscriberKey(context.sender),
          isEnabled ? (snapshot) => reply('xplaneService:trafficUpdate', snapshot) : null,
        );
      }, 'Failed to toggle X-Plane traffic stream'),
  );
  // The method is passed on without its object, here and for isStreamConnected below, so neither
  // may come to rely on this.
  handle('xplaneService:forceReconnect', () =>
    switchStream(xplaneService.forceReconnect, 'Failed to force X-Plane state stream reconnect'),
  );
  handle('xplaneService:isStreamConnected', () => ask(xplaneService.isStreamConnected, false));
}

/** Tablets have texts of their own, under which they are also reported gone. */
const subscriberKey = ({ id }: CallSender): string =>
  typeof id === 'string' ? id : `webcontents:${id}`;
