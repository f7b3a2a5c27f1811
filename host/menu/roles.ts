import { app } from '../app';
import type { BrowserWindow } from '../browserWindow';

export interface Role {
  label: string;
  /** A key that Chromium does not already know. */
  accelerator?: string;
  run?(window: BrowserWindow): void;
}

/** The system's own menu items, by their roles in lower case. */
export const ROLES: Record<string, Role> = {
  undo: { label: 'Undo', run: edit('undo') },
  redo: { label: 'Redo', run: edit('redo') },
  cut: { label: 'Cut', run: edit('cut') },
  copy: { label: 'Copy', run: edit('copy') },
  paste: { label: 'Paste', run: edit('paste') },
  pasteandmatchstyle: { label: 'Paste and Match Style', run: edit('pasteAndMatchStyle') },
  delete: { label: 'Delete', run: edit('delete') },
  selectall: { label: 'Select All', run: edit('selectAll') },
  minimize: { label: 'Minimize', run: (window) => window.minimize() },
  zoom: { label: 'Zoom', run: (window) => window.maximize() },
  close: { label: 'Close Window', run: (window) => window.close() },
  togglefullscreen: {
    label: 'Toggle Full Screen',
    run: (window) => window.setFullScreen(!window.isFullScreen()),
  },
  reload: { label: 'Reload', run: (window) => window.webContents.reload() },
  forcereload: { label: 'Force Reload', run: (window) => window.webContents.reload() },
  toggledevtools: {
    label: 'Toggle Developer Tools',
    run: (window) => window.webContents.toggleDevTools(),
  },
  quit: { label: 'Quit', accelerator: 'CmdOrCtrl+Q', run: () => app.quit() },
  about: { label: 'About' },
  services: { label: 'Services' },
  hide: { label: 'Hide' },
  hideothers: { label: 'Hide Others' },
  unhide: { label: 'Show All' },
  front: { label: 'Bring All to Front' },
  recentdocuments: { label: 'Open Recent' },
  clearrecentdocuments: { label: 'Clear Menu' },
  windowmenu: { label: 'Window' },
  help: { label: 'Help' },
};

/** Has the page's text field do what its own keys do. */
function edit(command: string): Role['run'] {
  return ({ webContents }) =>
    webContents.tell(async ({ session }) => {
      await session.send('Input.dispatchKeyEvent', { type: 'keyDown', commands: [command] });
      await session.send('Input.dispatchKeyEvent', { type: 'keyUp' });
    });
}
