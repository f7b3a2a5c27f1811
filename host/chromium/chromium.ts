import { spawn } from 'node:child_process';
import { join } from 'node:path';
import type { Readable, Writable } from 'node:stream';
import { sleep } from '@common/async/withTimeout';
import { createDevtoolsConnection, type DevtoolsSession, ignoreGone } from './devtools';

interface ChromiumOptions {
  program: string;
  /** What the system calls its windows until they have a title. */
  windowName: string;
  profileFolder: string;
  isHeadless: boolean;
  switches: string[];
}

/** A page of Chromium that fills a window of its own. */
export interface ChromiumPage {
  targetId: string;
  session: DevtoolsSession;
}

export type Chromium = Awaited<ReturnType<typeof startChromium>>;

const EXIT_TIMEOUT_MS = 5_000;
const DEBUG_ADDRESS = /DevTools listening on ws:\/\/([^/]+)|Cannot start http server for devtools/;

/** Starts Chromium with one empty window, and steers it over its debugging pipe. */
export async function startChromium(options: ChromiumOptions) {
  const { program, windowName, profileFolder, isHeadless } = options;
  const switches = [
    ...options.switches,
    `--class=${windowName}`,
    `--user-data-dir=${profileFolder}`,
  ];
  const firstAddress = blankPage(windowName);
  const chromium = spawn(
    program,
    [...switches, '--remote-debugging-pipe', `--app=${firstAddress}`],
    {
      stdio: ['ignore', 'ignore', 'pipe', 'pipe', 'pipe'],
      // It would keep the dumps of its crashes beside those of the user's own browser.
      env: { ...process.env, BREAKPAD_DUMP_LOCATION: join(profileFolder, 'Crash Reports') },
      // Control-C in the terminal is for this program, which then ends Chromium in good order.
      detached: process.platform !== 'win32',
    },
  );
  let messages = '';
  const exited = new Promise<void>((resolve) => {
    chromium.once('exit', () => resolve());
    chromium.once('error', ({ message }) => {
      messages += message;
      resolve();
    });
  });
  const debugAddress = new Promise<string | null>((resolve) => {
    chromium.stderr?.on('data', (text: Buffer) => {
      messages = (messages + text).slice(-10_000);
      const found = DEBUG_ADDRESS.exec(messages);
      if (found) resolve(found[1] ?? null);
    });
  });

  const [, , , input, output] = chromium.stdio;
  const connection = createDevtoolsConnection(input as Writable, output as Readable);
  const { browser } = connection;
  const version = await browser.send('Browser.getVersion').catch(async () => {
    await exited;
    throw new Error(`${program} did not start:\n${messages}`);
  });
  const awaited = new Map<string, (targetId: string) => void>();
  const targetAt = (address: string) =>
    new Promise<string>((resolve) => awaited.set(address, resolve));
  browser.on('Target.targetCreated', ({ targetInfo: { type, url, targetId } }) => {
    const isWindow = type === 'page' && !url.startsWith('devtools:');
    if (awaited.has(url)) awaited.get(url)?.(targetId);
    // Only the program opens windows: neither a page nor a key of Chromium's own does.
    else if (isWindow) browser.send('Target.closeTarget', { targetId }).catch(ignoreGone);
    awaited.delete(url);
  });
  const firstPage = targetAt(firstAddress).then(attach);
  let unusedPage: typeof firstPage | null = firstPage;
  await browser.send('Target.setDiscoverTargets', { discover: true });

  async function attach(targetId: string): Promise<ChromiumPage> {
    const { sessionId } = await browser.send('Target.attachToTarget', { targetId, flatten: true });
    return { targetId, session: connection.openSession(sessionId, targetId) };
  }

  /** Only the command line can open a window without tabs and an address bar. */
  async function openWindow(): Promise<string> {
    const address = blankPage(windowName);
    const targetId = targetAt(address);
    if (isHeadless) await browser.send('Target.createTarget', { url: address, newWindow: true });
    else spawn(program, [...switches, `--app=${address}`], { stdio: 'ignore' });
    return targetId;
  }

  return {
    browser,
    version,
    exited,
    /** Where pages can be inspected, if that was asked for; null when the port is taken. */
    debugAddress,

    /** The page of the window that the next caller of `openPage` gets. */
    firstPage,

    openPage(): Promise<ChromiumPage> {
      const page = unusedPage ?? openWindow().then(attach);
      unusedPage = null;
      return page;
    },

    /** In good order, so that what pages have stored is on the disk. */
    async close(): Promise<void> {
      browser.send('Browser.close').catch(() => undefined);
      await Promise.race([exited, sleep(EXIT_TIMEOUT_MS)]);
      chromium.kill('SIGKILL');
    },
  };
}

let lastPage = 0;

/** An empty page whose address tells it from all others. */
function blankPage(title: string): string {
  return `data:text/html,<title>${title}</title><body%20bgcolor=black>#${++lastPage}`;
}
