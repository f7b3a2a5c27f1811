import { join } from 'node:path';
import type { BrowserWindow, Shell, WebPreferences } from 'electron';

/** The scheme under which the front end's built files are served to the application's windows. */
export const PAGE_SCHEME = 'app';
const PAGE_ROOT = `${PAGE_SCHEME}://corvane/`;
export const PAGE_ADDRESS = `${PAGE_ROOT}index.html`;

/** What every page of the application may do: nothing but draw itself and call the bridge. */
export function pagePreferences(isPackaged: boolean): WebPreferences {
  return {
    preload: join(import.meta.dirname, 'preload.cjs'),
    contextIsolation: true,
    nodeIntegration: false,
    sandbox: true,
    webviewTag: false,
    // Codes of airports and routes are in no dictionary.
    spellcheck: false,
    allowRunningInsecureContent: false,
    devTools: !isPackaged,
  };
}

/** Keeps the window's title and page; links open in the system's browser. */
export function guardPage(window: BrowserWindow, shell: Pick<Shell, 'openExternal'>): void {
  window.on('page-title-updated', (event) => event.preventDefault());
  window.webContents.on('will-navigate', (event) => {
    if (!isAllowedNavigationUrl(event.url)) event.preventDefault();
  });
  window.webContents.setWindowOpenHandler(({ url }) => {
    if (isWebAddress(url)) void shell.openExternal(url);
    return { action: 'deny' };
  });
}

/** A page may go nowhere but to the application's own page. */
export function isAllowedNavigationUrl(address: string): boolean {
  return URL.parse(address)?.href.startsWith(PAGE_ROOT) ?? false;
}

export function isWebAddress(address: string): boolean {
  return ['https:', 'http:'].includes(URL.parse(address)?.protocol ?? '');
}
