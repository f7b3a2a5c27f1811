import { chromium } from 'playwright-core';
import { findChromium } from '../../host/chromium/findChromium.mjs';
import { PATIENCE_MS } from './patience';

const VIEWPORT = { width: 820, height: 1180 };
const SWIPE_STEPS = 8;

/**
 * The browser of another device: it is old, draws without a graphics card, and has no mouse. A page that
 * is pulled down is loaded anew.
 */
export async function startTablet() {
  const browser = await chromium.launch({
    executablePath: findChromium() ?? undefined,
    chromiumSandbox: process.getuid?.() !== 0,
    args: [
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--pull-to-refresh=1',
    ],
  });
  const context = await browser.newContext({
    viewport: VIEWPORT,
    hasTouch: true,
    isMobile: true,
  });
  await context.addInitScript(() => {
    for (const [owner, name] of [
      [Map, 'groupBy'],
      [Promise, 'withResolvers'],
      [AbortSignal, 'any'],
      [URL, 'parse'],
      [URL, 'canParse'],
    ] as const) {
      Reflect.deleteProperty(owner, name);
    }
  });
  const page = await context.newPage();
  page.setDefaultTimeout(PATIENCE_MS);
  const device = await context.newCDPSession(page);
  return {
    page,
    /** From half the screen's height, up where it is less than nothing. */
    async swipe(x: number, downPx: number): Promise<void> {
      const { height } = page.viewportSize() ?? VIEWPORT;
      const touch = (type: 'touchStart' | 'touchMove', step: number) => {
        const finger = { x, y: height / 2 + (downPx * step) / SWIPE_STEPS };
        return device.send('Input.dispatchTouchEvent', { type, touchPoints: [finger] });
      };
      await touch('touchStart', 0);
      for (let step = 1; step <= SWIPE_STEPS; step++) await touch('touchMove', step);
      await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    },
    close: () => browser.close(),
  };
}
