import { chromium } from 'playwright-core';
import { findChromium } from '../../host/chromium/findChromium.mjs';
import { PATIENCE_MS } from './patience';

/** The browser of another device: it is old, draws without a graphics card, and has no mouse. */
export async function startTablet() {
  const browser = await chromium.launch({
    executablePath: findChromium() ?? undefined,
    chromiumSandbox: process.getuid?.() !== 0,
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
  const context = await browser.newContext({
    viewport: { width: 820, height: 1180 },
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
  return { page, close: () => browser.close() };
}
