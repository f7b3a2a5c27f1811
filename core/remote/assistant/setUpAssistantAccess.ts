/*
 * Ties the saved assistant settings, a local server for assistant programs and the main window
 * together. The server hands its tool calls to `callTool`, which takes a screenshot here or sends
 * the command to the window; the window's answer comes back through the `assistant:result`
 * handler. The saved settings are read anew for the port, the key and the status, so a handler
 * must write them before it calls `access.follow()`. Whether access is on at a given moment is
 * judged by `access.server()`, not by the setting, since a start can fail.
 */
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { msSince } from '@common/async/msSince';
import type { AssistantStatus } from '@common/remote/access';
import { errorText } from '@common/text/errors';
import type { Foundation } from '@core/foundation';
import type { MainWindow } from '@core/windows/mainWindow';
import type { WebContents } from 'electron';
import { z } from 'zod';
import { createServerSwitch } from '../access/serverSwitch';
import { startAssistantServer } from './assistantServer';
import { assistantClientId, createClientTracker, describeMcpRequest } from './clientTracker';
import { openConfigFolder } from './openConfigFolder';
import { captureWindowScreenshot } from './screenshot';
import { createWindowCommands, NO_WINDOW, TURNED_OFF } from './windowCommands';

/**
 * Anything but a boolean counts as false, so a malformed request can switch access off but never
 * on.
 */
const isOn = z.tuple([z.boolean().catch(false)]);
const NOT_DONE = { ok: false as const, error: 'Corvane could not do that.' };
/**
 * A malformed result becomes `NOT_DONE`, so the call that waits for it still ends. The id has no
 * such fallback: without it the waiting call could not be found.
 */
const windowAnswer = z.tuple([
  z.int(),
  z
    .union([
      z.object({ ok: z.literal(true), data: z.unknown() }),
      z.object({ ok: z.literal(false), error: z.string() }),
    ])
    .catch(NOT_DONE),
]);

/** A busy assistant asks many times a second, which the pilot needn't see one by one. */
const STATUS_EVERY_MS = 2_000;
/**
 * `callTool` answers each name in this set with a screenshot, so another tool marked 'main' needs
 * a branch of its own there.
 */
const RUN_HERE = new Set(
  ASSISTANT_TOOLS.filter(({ runsIn }) => runsIn === 'main').map(({ name }) => name),
);

/** Lets assistant programs on this computer use the program, once the pilot has switched that on. */
export function setUpAssistantAccess(
  {
    electron,
    appVersion,
    registry,
    config,
    analytics,
    logger,
  }: Pick<Foundation, 'electron' | 'appVersion' | 'registry' | 'config' | 'analytics' | 'logger'>,
  { mainWindow }: { mainWindow: Pick<MainWindow, 'current'> },
) {
  const { readAssistantAccessConfig, writeAssistantAccessConfig } = config;
  const clients = createClientTracker();
  // `getPage` reads `access`, which is only assigned below. That works because
  // `createWindowCommands` merely keeps the function and calls it when a command runs.
  const commands = createWindowCommands(getPage);
  let lastStatusAt = 0;

  const access = createServerSwitch({
    // Null means that no server is wanted. The settings are read at each call, so a change counts
    // once it has been written.
    wantedPort() {
      const { enabled, port } = readAssistantAccessConfig();
      return enabled ? port : null;
    },
    start(port) {
      // Makes the key where there is none yet.
      if (!readAssistantAccessConfig().token) writeAssistantAccessConfig({});
      return startAssistantServer(
        { port },
        {
          appVersion,
          // A function rather than a value, so that a key reset while the server runs is found
          // without a restart.
          getToken: () => readAssistantAccessConfig().token,
          callTool,
          onRequest: noteRequest,
          log: logger.main,
        },
      );
    },
    stop(server) {
      // Calls still waiting for the window are settled first; otherwise they could stay open until
      // their own timeout of 150 seconds.
      commands.refuseAll();
      clients.clear();
      return server.stop();
    },
    onStartFailed: (error) => logger.main.warn(`Assistant server failed to start: ${error}`),
  });

  /** The window goes on drawing behind the assistant's own while access is on. */
  function getPage(): WebContents | null {
    const page = mainWindow.current()?.webContents ?? null;
    // Throttling is set each time the page is fetched, so a newly opened window gets it with its
    // first command. With a server running the argument is false, and a hidden window keeps
    // working at full speed.
    page?.setBackgroundThrottling(access.server() === null);
    return page;
  }

  async function callTool(call: AssistantToolCall): Promise<AssistantResult> {
    // A request can still have been on its way.
    if (!access.server()) return TURNED_OFF;
    logger.main.info(`Assistant tool: ${call.name}`);
    try {
      // The `await` matters: without it a rejected command would get past this `catch` and reach
      // the server as an error instead of `NOT_DONE`.
      if (!RUN_HERE.has(call.name)) return await commands.run(call);
      const page = getPage();
      return page ? await captureWindowScreenshot(page) : NO_WINDOW;
    } catch (error) {
      logger.main.warn(`Assistant tool ${call.name} failed: ${errorText(error)}`);
      return NOT_DONE;
    }
  }

  function noteRequest(body: unknown, userAgent: string | undefined): void {
    const now = Date.now();
    const newName = clients.record(describeMcpRequest(body, userAgent), now);
    if (newName !== null) {
      analytics.track('assistant_connected', { client: assistantClientId(newName) });
    }
    // Usage is recorded before the check below, so requests that cause no status message are
    // counted too.
    const { toolCalls, clients: clientCount } = clients.totals();
    analytics.recordAssistantUse(toolCalls, clientCount);
    // A new client is told at once, others at most every two seconds: after a message at 10,000
    // ms, a known client's request at 11,500 is passed over and one at 12,001 is told. No timer
    // makes up for a skipped message; the next request or `assistant:getStatus` brings the newer
    // figures.
    if (newName === null && msSince(lastStatusAt, now) <= STATUS_EVERY_MS) return;
    lastStatusAt = now;
    tellStatus();
  }

  function status(): AssistantStatus {
    const settings = readAssistantAccessConfig();
    // With a failed start `enabled` is true while `running` is false; the address and the clients
    // are then empty and `error` tells why.
    const isRunning = access.server() !== null;
    return {
      ...settings,
      running: isRunning,
      url: isRunning ? `http://127.0.0.1:${settings.port}/mcp` : '',
      clients: isRunning ? clients.active(Date.now()) : [],
      error: access.startError(),
    };
  }

  function tellStatus(): AssistantStatus {
    const now = status();
    registry.broadcast('assistant:statusChanged', now);
    return now;
  }

  registry.handle('assistant:getStatus', status);
  registry.handle('assistant:setEnabled', isOn, async ([enabled]) => {
    // Compared before the write, as afterwards the two would always be equal. Setting the same
    // value again is thus not tracked.
    const isChange = enabled !== readAssistantAccessConfig().enabled;
    writeAssistantAccessConfig({ enabled });
    if (isChange) analytics.track('assistant_access_toggled', { enabled });
    if (!enabled) access.forgetError();
    await access.follow();
    // Called for its effect on throttling alone, and only after `follow` has settled, because it
    // depends on whether there is a server now.
    getPage();
    return tellStatus();
  });
  registry.handle('assistant:resetToken', () => {
    writeAssistantAccessConfig({ token: '' });
    return tellStatus();
  });
  registry.handle('assistant:openConfigFolder', z.tuple([z.string()]), ([clientId]) =>
    openConfigFolder(clientId, electron),
  );
  registry.handle('assistant:result', windowAnswer, ([id, result], context) =>
    commands.answer(id, result, context),
  );

  // Brings the server in line with the saved setting at launch, without holding up the setup.
  void access.follow();

  return { stop: access.end };
}
