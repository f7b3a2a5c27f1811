import { existsSync } from 'node:fs';

/** A program's windows want none of what a browser does by itself. */
const QUIET = [
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-default-apps',
  '--disable-extensions',
  '--disable-sync',
  // The last keeps a page ready for a next window, which takes 50 MB.
  '--disable-features=Translate,MediaRouter,SpareRendererForSitePerProcess',
  '--hide-crash-restore-bubble',
  '--password-store=basic',
  '--use-mock-keychain',
];

/** Without these, a computer that has no GPU gets no WebGL at all. */
const DRAWN_BY_PROCESSOR = [
  '--use-gl=angle',
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
];

export function chromiumSwitches(isHeadless: boolean): string[] {
  return [
    ...QUIET,
    ...(hasGpu() ? [] : DRAWN_BY_PROCESSOR),
    ...(isHeadless ? ['--headless=new', '--screen-info={1920x1080}'] : []),
    // Chromium's sandbox refuses to start for root.
    ...(process.getuid?.() === 0 ? ['--no-sandbox', '--test-type'] : []),
  ];
}

function hasGpu(): boolean {
  return process.platform !== 'linux' || existsSync('/dev/dri') || existsSync('/dev/nvidia0');
}
