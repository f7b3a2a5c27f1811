/*
 * Renders the logo component to static SVG markup, has a headless browser photograph it at each
 * size, and packs the pictures into icon files for Windows, macOS and plain PNG use. All sizes are
 * drawn before the first file is written.
 */
import { writeFileSync } from 'node:fs';
import type { AppLogo } from '@app/ui/AppLogo';
import { chromium } from 'playwright-core';
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { runnerImport } from 'vite';
import { chromiumSwitches } from '../../host/chromium/chromiumSwitches';
import { findChromium } from '../../host/chromium/findChromium.mjs';
import { icnsFile, icoFile, type Pictures } from './iconFiles';

/** Draws the program's icons from its logo. To be run after the logo has changed. */
const WINDOWS_SIZES = [16, 24, 32, 48, 64, 128, 256];
const SIZES = [...WINDOWS_SIZES, 512, 1024];
/**
 * Must be one of SIZES, or the PNG file would be written empty.
 */
const PNG_SIZE = 512;

const pictures = await drawLogo(SIZES);
/**
 * An ICO entry keeps its size modulo 256, so 512 and 1024 would both pass for 256.
 */
const forWindows = new Map([...pictures].filter(([size]) => WINDOWS_SIZES.includes(size)));
writeFileSync('assets/icon.ico', icoFile(forWindows));
writeFileSync('assets/icon.icns', icnsFile(pictures));
writeFileSync('assets/icon.png', pictures.get(PNG_SIZE) ?? '');

async function drawLogo(sizes: number[]): Promise<Pictures> {
  const logo = await runnerImport<{ AppLogo: typeof AppLogo }>(
    '/renderer/main_window/ui/AppLogo.tsx',
  );
  const markup = renderToStaticMarkup(createElement(logo.module.AppLogo, { withBackground: true }));
  const browser = await chromium.launch({
    executablePath: findChromium() ?? undefined,
    args: chromiumSwitches(true),
  });
  const page = await browser.newPage();
  await page.setContent(`
    <style>
      body { margin: 0; }
      svg { position: fixed; inset: 5vw; width: 90vw; height: 90vw; border-radius: 20vw; }
    </style>
    ${markup}`);

  const drawn: Pictures = new Map();
  for (const size of sizes) {
    // The logo is sized in vw and follows the viewport: at 32 pixels it is 28.8 wide, with 1.6
    // left on each side.
    await page.setViewportSize({ width: size, height: size });
    // Keeps the area around the rounded logo transparent instead of white.
    drawn.set(size, await page.screenshot({ omitBackground: true }));
  }
  await browser.close();
  return drawn;
}
