/*
 * Checks which channel names and arguments the API's methods produce, using a transport that only
 * records. The recorded calls are compared as whole lists, so an extra call or argument fails as
 * well.
 */
import { expect, test, vi } from 'vitest';
import { createBridgeApi } from './createBridgeApi';

/**
 * Fixed answers for the second parameter; no assertion here reads them.
 */
const platform = {
  platform: 'linux',
  isRemoteClient: false,
  setZoomFactor: vi.fn(),
  getZoomFactor: () => 1,
  getFilePathForDrop: () => '',
  versions: { node: () => '', webEngine: () => '', shell: () => '' },
};

test('turns methods into named requests, notices and subscriptions', async () => {
  const unsubscribe = vi.fn();
  const transport = {
    invoke: vi.fn(async () => '1.2.3'),
    send: vi.fn(),
    on: vi.fn(() => unsubscribe),
  };
  const { appAPI, addonManagerAPI, xplaneServiceAPI } = createBridgeApi(transport, platform);

  expect(await appAPI.getVersion()).toBe('1.2.3');
  appAPI.log.warn('alone');
  appAPI.log.error('with values', 1, 'two');
  await addonManagerAPI.scenery.sort();
  await xplaneServiceAPI.activateCommand('sim/lights/beacon');
  const listener = vi.fn();
  const stop = appAPI.onFullScreen(listener);

  // Log calls use send, so there is no answer to wait for. The values after the message travel as
  // one array, which is empty when there are none.
  expect(transport.send.mock.calls).toEqual([
    ['log:warn', 'alone', []],
    ['log:error', 'with values', [1, 'two']],
  ]);
  // Arguments left out are filled in before the request leaves: sort() sends {} and
  // activateCommand sends 0 after the command's name.
  expect(transport.invoke.mock.calls).toEqual([
    ['app:getVersion'],
    ['addon:scenery:sort', {}],
    ['xplaneService:activateCommand', 'sim/lights/beacon', 0],
  ]);
  expect(transport.on).toHaveBeenCalledWith('app:fullScreen', listener);
  // Compared by identity: the caller gets the transport's own unsubscribe function, not a wrapper.
  expect(stop).toBe(unsubscribe);
});
