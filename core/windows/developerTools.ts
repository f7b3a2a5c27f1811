/*
 * Listens to a window's key presses and right clicks to toggle its developer tools and inspect
 * elements.
 */
import type { BrowserWindow, Menu } from 'electron';

/** F12 or Ctrl+Shift+I opens the developer tools; with them open, a right click inspects. */
export function addDeveloperTools(window: BrowserWindow, menu: typeof Menu): void {
  const page = window.webContents;

  page.on('before-input-event', (event, { type, key, control, meta, shift }) => {
    // With Shift held the key arrives as a capital I, hence the lower case.
    const isInspectKey = (control || meta) && shift && key.toLowerCase() === 'i';
    // The release of the key is ignored, or it would toggle the tools back.
    if (type !== 'keyDown' || !(key === 'F12' || isInspectKey)) return;
    event.preventDefault();
    page.toggleDevTools();
  });

  page.on('context-menu', (_event, { x, y }) => {
    if (!page.isDevToolsOpened()) return;
    menu
      .buildFromTemplate([{ label: 'Inspect element', click: () => page.inspectElement(x, y) }])
      .popup({ window });
  });
}
