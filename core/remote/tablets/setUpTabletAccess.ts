/*
 * Ties the tablet server to the settings, the bridge and the analytics. The settings are the one
 * source of what should run: a handler writes them first, then lets the switch follow, and only
 * then takes the status, so that its answer and its broadcast show the outcome. The running server
 * is asked for through `access.server()` each time and never kept here, as it can be replaced or
 * be missing. Tablets that come and go lead to the same status broadcast as changes made by the
 * pilot.
 */
import { join } from 'node:path';
import type { TabletAccessStatus } from '@common/remote/access';
import { PAIRING_RESET, PROGRAM_ENDED } from '@common/remote/tabletFrame';
import { WEB_API_PORT_RANGE } from '@common/settings/webApiPort';
import type { Foundation } from '@core/foundation';
import type { XPlaneService } from '@core/sim/xplaneService';
import { z } from 'zod';
import { createServerSwitch } from '../access/serverSwitch';
import { proxyDevServer } from './devServerProxy';
import { lanIpv4Addresses } from './lanAddresses';
import { serveRendererFiles } from './rendererFiles';
import { startTabletServer } from './tabletServer';

const isOn = z.tuple([z.boolean().catch(false)]);
const { min, max } = WEB_API_PORT_RANGE;
const freePort = z.tuple([z.coerce.number().int().min(min).max(max)]);

/** Lets browsers on the local network use the program, once the pilot has switched that on. */
export function setUpTabletAccess(
  foundation: Pick<
    Foundation,
    'electron' | 'registry' | 'config' | 'analytics' | 'logger' | 'isQuitting'
  >,
  { xplaneService }: { xplaneService: Pick<XPlaneService, 'unsubscribe'> },
) {
  const { registry, config, analytics, logger, isQuitting } = foundation;
  const { readRemoteAccessConfig, writeRemoteAccessConfig, newRemoteAccessToken } = config;
  // A packaged program ignores the environment variable and serves the built files. Only an
  // unpackaged run with the variable set gets its pages from the development server.
  const devServer = foundation.electron.app.isPackaged ? '' : process.env.CORVANE_DEV_SERVER;
  const servePage = devServer
    ? proxyDevServer(devServer)
    : serveRendererFiles(join(import.meta.dirname, '..', 'renderer'));

  const access = createServerSwitch({
    // Reads the settings anew on every call, so a write has to come before `follow`. Null stands
    // for no server at all.
    wantedPort() {
      const { enabled, port } = readRemoteAccessConfig();
      return enabled ? port : null;
    },
    start(port) {
      // Makes the token where there is none yet.
      if (!readRemoteAccessConfig().token) writeRemoteAccessConfig({});
      return startTabletServer(
        { port },
        {
          registry,
          // A function and not a value, so that a reset token counts for the server that is
          // already running.
          getToken: () => readRemoteAccessConfig().token,
          servePage,
          onClientConnected: ({ length }) =>
            analytics.track('tablet_connected', { devices: length }),
          onClientDisconnected: xplaneService.unsubscribe,
          onClientsChanged({ length }) {
            analytics.recordTabletClients(length);
            tellStatus();
          },
          log: logger.main,
        },
      );
    },
    // Tablets are told that the program has ended only while it quits. A server that stops for any
    // other reason, such as a new port, closes them as a reset does.
    stop: (server) => server.stop(isQuitting() ? PROGRAM_ENDED : PAIRING_RESET),
    onStartFailed: (error) => logger.main.warn(`Tablet access server failed to start: ${error}`),
  });
  registry.setRemoteBroadcaster((name, args) => access.server()?.broadcast(name, args));

  function status(): TabletAccessStatus {
    const settings = readRemoteAccessConfig();
    const server = access.server();
    // Without a server there is nothing to open, so the list of URLs is empty then.
    const addresses = server ? lanIpv4Addresses() : [];
    return {
      ...settings,
      running: server !== null,
      urls: addresses.map(
        (address) => `http://${address}:${settings.port}/?token=${settings.token}`,
      ),
      clients: server?.clients() ?? [],
      error: access.startError(),
    };
  }

  function tellStatus(): TabletAccessStatus {
    const now = status();
    registry.broadcast('remote:statusChanged', now);
    return now;
  }

  registry.handle('remote:getStatus', status);
  registry.handle('remote:setEnabled', isOn, async ([enabled]) => {
    // Has to be compared before the write, which makes both equal. Switching on what is on already
    // is written again but not tracked.
    const isChange = enabled !== readRemoteAccessConfig().enabled;
    writeRemoteAccessConfig({ enabled });
    if (isChange) analytics.track('tablet_access_toggled', { enabled });
    await access.follow();
    return tellStatus();
  });
  registry.handle('remote:resetToken', () => {
    // The new token is stored before the connections are cut, so that a tablet that comes back at
    // once is measured against the new one.
    writeRemoteAccessConfig({ token: newRemoteAccessToken() });
    access.server()?.disconnectAll(PAIRING_RESET);
    return tellStatus();
  });
  registry.handle(
    'remote:setPort',
    freePort,
    async ([port]) => {
      writeRemoteAccessConfig({ port });
      await access.follow();
      return tellStatus();
    },
    { answerTo: status },
  );
  registry.handle('remote:disconnectAll', () => {
    // The token stays, so a tablet may connect again with its cookie. The answer is not broadcast
    // here: each connection that closes reports a new status through `onClientsChanged`.
    access.server()?.disconnectAll(PAIRING_RESET);
    return status();
  });

  void access.follow();

  return { stop: access.end };
}
