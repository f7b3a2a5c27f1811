/*
 * Brings up the page server and then Chromium, and records both as the running host. The page
 * server has to come first, since its port goes into one of Chromium's switches. The versions and
 * the display are read from the started browser before setRunningHost makes the host known to
 * other modules. A missing browser or a failed start ends the process with code 1, while a display
 * that can't be read makes the start reject.
 */
import { type Chromium, startChromium } from './chromium/chromium';
import { chromiumSwitches } from './chromium/chromiumSwitches';
import { findChromium } from './chromium/findChromium.mjs';
import { followSystemProxy } from './net';
import { pageHostSwitch } from './pages/pageAddress';
import { startPageServer } from './pages/pageServer';
import { pageHandlers, pageSchemes } from './protocol';
import { setRunningHost } from './runningHost';
import { readDisplay } from './screen';

/** What programs are told of Electron's version. */
const VERSION = 'host';

interface HostOptions {
  programName: string;
  profileFolder: string;
  switches: string[];
}

/** Starts what takes the place of Electron's runtime: Chromium, and the server of its pages. */
export async function startHost({
  programName,
  profileFolder,
  switches,
}: HostOptions): Promise<Chromium> {
  const program = findChromium();
  if (!program) {
    console.error(`${programName} draws its windows with Chromium, which is not installed.`);
    console.error('Install it, or name another such browser in the setting CORVANE_CHROMIUM.');
    process.exit(1);
  }
  followSystemProxy();
  const isHeadless = !hasDisplay();
  const pageServer = await startPageServer(pageHandlers);
  const chromium = await startChromium({
    program,
    windowName: programName,
    profileFolder,
    isHeadless,
    switches: [
      ...chromiumSwitches(isHeadless),
      pageHostSwitch(pageSchemes, pageServer.port),
      ...switches,
    ],
  }).catch((error: Error) => {
    console.error(error.message);
    process.exit(1);
  });
  const { product, userAgent } = chromium.version;
  setVersions(product);
  // The display is read through a page's session, so the start waits here until Chromium has its
  // first page.
  await chromium.firstPage
    .then(({ session }) => readDisplay(session))
    .catch(async (error: unknown) => {
      // The caller gets no Chromium to close when the start rejects, so the browser is closed
      // before the error goes on.
      await chromium.close();
      throw error;
    });
  setRunningHost({
    chromium,
    pageServer,
    isHeadless,
    // Pages tell by it that they are not in a browser.
    userAgent: userAgent.replace('Headless', '').replace('Safari', `Electron/${VERSION} Safari`),
  });

  if (isHeadless) console.log(`${programName} runs headless, without a window on a screen.`);
  // Not awaited, so the caller gets its Chromium without waiting for the debugging port.
  void chromium.debugAddress.then((address) =>
    console.log(
      address
        ? `Its pages can be inspected at http://${address}`
        : 'Its pages can not be inspected: the debugging port is taken.',
    ),
  );
  return chromium;
}

/** The setting CORVANE_HEADLESS keeps the windows of tests off a developer's screen. */
function hasDisplay(): boolean {
  const { CORVANE_HEADLESS, DISPLAY, WAYLAND_DISPLAY } = process.env;
  if (CORVANE_HEADLESS) return false;
  // On Linux either display server will do, X or Wayland; the other platforms count as having a
  // screen.
  return process.platform !== 'linux' || Boolean(DISPLAY || WAYLAND_DISPLAY);
}

/** Programs read from here what they run on. */
function setVersions(product: string): void {
  // A product of 'Chrome/1.2.3' gives '1.2.3' as the version for chrome.
  const versions = { ...process.versions, electron: VERSION, chrome: product.split('/')[1] };
  // Node keeps process.versions read-only, so the property is defined anew instead of assigned.
  Object.defineProperty(process, 'versions', { value: versions });
}
