import { onRemoteConnectionState, setRemoteConnection } from '@app/stores/remoteConnectionState';
import { type BridgeApiPlatform, createBridgeApi } from '@common/bridge/createBridgeApi';
import { withBrowserOverrides } from './browserOverrides';
import { measureWithZoom } from './measureWithZoom';
import { createRemoteBridgeClient } from './remoteBridgeClient';

/** Gives a page in a tablet's browser the bridge's globals, over a connection to the computer. */
export function installRemoteBridge(): void {
  measureWithZoom();
  const { protocol, host, pathname, search } = location;
  const client = createRemoteBridgeClient({
    url: `${protocol === 'https:' ? 'wss' : 'ws'}://${host}/ws`,
    onStateChange: setRemoteConnection,
    isPairingLost,
  });
  client.connect();
  // The address is a key, and the cookie holds it by now.
  if (new URLSearchParams(search).has('token')) history.replaceState(null, '', pathname);
  Object.assign(window, createBridgeApi(withBrowserOverrides(client), PLATFORM));
  reloadOnceOutdated();
}

/** What a page holds fits only the program and the X-Plane folder that it began with. */
function reloadOnceOutdated(): void {
  let known: string | undefined;
  const check = async () => {
    const questions = [appAPI.getVersion(), xplaneAPI.getPath()];
    const answers = await Promise.all(questions).catch(() => null);
    if (!answers) return; // Asked again with the next connection.
    const current = answers.join();
    known ??= current;
    if (current !== known) location.reload();
  };
  onRemoteConnectionState((state) => {
    if (state === 'connected') void check();
  });
  appAPI.onLoadingProgress(({ step }) => {
    if (step === 'complete') void check();
  });
}

/** The browser doesn't tell why a connection was refused, but the page itself is refused alike. */
async function isPairingLost(): Promise<boolean> {
  try {
    return (await fetch('/', { cache: 'no-store' })).status === 401;
  } catch {
    return false; // Nobody answers.
  }
}

const PLATFORM: BridgeApiPlatform = {
  platform: 'linux',
  isRemoteClient: true,
  setZoomFactor(factor) {
    document.documentElement.style.zoom = String(factor);
  },
  getZoomFactor() {
    const zoom = Number(document.documentElement.style.zoom);
    return Number.isFinite(zoom) && zoom > 0 ? zoom : 1;
  },
  getFilePathForDrop() {
    throw new Error('desktop-only');
  },
  versions: { node: () => '', webEngine: () => navigator.userAgent, shell: () => '' },
};
