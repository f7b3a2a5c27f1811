/*
 * Drives the update check with a fake fetch and, where age matters, a clock that the test sets by
 * hand, so nothing goes out to the network. The fakes note the addresses they are asked for, which
 * lets the tests tell a remembered answer from a new request. The other cases cover which
 * addresses may be asked at all, and how redirects and oversized answers end.
 */
import type { VersionedAddon } from '@common/addons/installedAddons';
import { expect, test } from 'vitest';
import { createAddonUpdates, isOutside } from './addonUpdates';

const addon = (changes: Partial<VersionedAddon>): VersionedAddon => ({
  folderName: 'X',
  displayName: 'X',
  enabled: true,
  locked: false,
  version: '2.10',
  updateUrl: 'https://updates.example/x',
  latestVersion: null,
  hasUpdate: false,
  cfgDisabled: false,
  ...changes,
});

test('any other version at the server is an update, and is asked for once an hour', async () => {
  const asked: string[] = [];
  let now = 0;
  const { checkUpdates } = createAddonUpdates(
    async (address) => {
      // The first version line wins, though it is indented: " version| 2.1 " is trimmed to 2.1,
      // and the 9 below it is not used.
      asked.push(address);
      return address.includes('gone')
        ? new Response('', { status: 404 })
        : new Response('module|x\n version| 2.1 \nversion|9\n');
    },
    () => now,
  );
  const gone = addon({ updateUrl: 'https://updates.example/gone' });
  const others = [
    gone,
    addon({ cfgDisabled: true }),
    addon({ version: null }),
    addon({ updateUrl: null }),
  ];
  expect(await checkUpdates([addon({}), ...others])).toEqual([
    addon({ latestVersion: '2.1', hasUpdate: true }),
    ...others,
  ]);
  expect(asked).toEqual([
    'https://updates.example/x/skunkcrafts_updater.cfg',
    'https://updates.example/gone/skunkcrafts_updater.cfg',
  ]);

  now = 60 * 60 * 1000;
  expect(await checkUpdates([addon({ version: '2.1' })])).toMatchObject([{ hasUpdate: false }]);
  expect(asked).toHaveLength(2);
  // At exactly 3,600,000 ms the answer still counted; one more makes it too old. The address that
  // gave 404 was never remembered, so both are asked and the count goes from 2 to 4.
  now++;
  await checkUpdates([addon({}), gone]);
  expect(asked).toHaveLength(4);
});

test.each([
  ['https://updates.example/x', true],
  ['http://updates.example/x', false],
  ['https://localhost/x', false],
  ['https://127.1/x', false],
  ['https://[::1]/x', false],
  ['https://[::ffff:10.0.0.1]/x', false],
  ['https://printer.local/x', false],
  ['https://10.1.2.3/x', false],
  ['https://172.31.0.1/x', false],
  ['https://172.32.0.1/x', true],
  ['https://192.168.1.1/x', false],
  ['https://169.254.169.254/x', false],
  ['https://0.0.0.0/x', false],
])('%s may be asked: %s', (address, may) => {
  expect(isOutside(new URL(address))).toBe(may);
});

test('no redirect leads into the own network, and no answer goes on for ever', async () => {
  const asked: string[] = [];
  let sentBytes = 0;
  const endless = () =>
    new ReadableStream<Uint8Array>({
      pull(controller) {
        const chunk = Buffer.from('version|3.0\n'.padEnd(64 * 1024, 'x'));
        sentBytes += chunk.length;
        controller.enqueue(chunk);
      },
    });
  const redirect = (location: string) => new Response(null, { status: 302, headers: { location } });
  const { checkUpdates } = createAddonUpdates(async (address) => {
    asked.push(address);
    if (address.includes('/inward/')) return redirect('https://192.168.1.1/version');
    if (address.includes('/circle/')) return redirect(address);
    return address.includes('/moved/') ? redirect('/endless') : new Response(endless());
  });
  const at = (path: string) =>
    addon({ folderName: path, updateUrl: `https://updates.example/${path}` });
  expect(await checkUpdates([at('inward'), at('circle'), at('moved')])).toMatchObject([
    { latestVersion: null },
    { latestVersion: null },
    { latestVersion: '3.0' },
  ]);
  expect(asked.some((address) => address.includes('192.168'))).toBe(false);
  // Reading stops at 256 KiB, which is four of these chunks; the wider limit leaves room for
  // chunks that the stream makes ahead.
  expect(sentBytes).toBeLessThan(1024 * 1024);
});
