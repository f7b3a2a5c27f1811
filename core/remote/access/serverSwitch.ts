import { errorText } from '@common/text/errors';

/**
 * Keeps a server as the settings want it: off, or listening on their port. Changes come one after the
 * other, however fast the pilot clicks, and each looks at what is wanted by then.
 */
export function createServerSwitch<Server>({
  wantedPort,
  start,
  stop,
  onStartFailed,
}: {
  /** Null while the server is to be off. */
  wantedPort: () => number | null;
  start: (port: number) => Promise<Server>;
  stop: (server: Server) => Promise<void>;
  onStartFailed: (error: string) => void;
}) {
  let running: { server: Server; port: number } | null = null;
  let startError: string | null = null;
  let hasEnded = false;
  let lastChange = Promise.resolve();

  async function stopRunning(): Promise<void> {
    const server = running?.server;
    running = null;
    if (server) await stop(server);
  }

  async function follow(): Promise<void> {
    const port = hasEnded ? null : wantedPort();
    if (running?.port !== port) await stopRunning();
    if (running || port === null) return;
    try {
      const server = await start(port);
      running = { server, port };
      startError = null;
      if (hasEnded) await stopRunning();
    } catch (error) {
      startError = errorText(error);
      onStartFailed(startError);
    }
  }

  return {
    server: () => running?.server ?? null,
    /** Why the last start failed. */
    startError: () => startError,
    forgetError(): void {
      startError = null;
    },

    /** Resolves when the server is as the settings want it. */
    follow(): Promise<void> {
      lastChange = lastChange.then(follow, follow);
      return lastChange;
    },

    /** Stops for good. */
    end(): Promise<void> {
      hasEnded = true;
      return stopRunning();
    },
  };
}
