/*
 * Gives, by role, a menu item's label and, for some, its key and what choosing it does. Roles that
 * edit text go through `edit`, which sends an editing command to the page over its debugging
 * session. The others with a `run` act directly on the window, its page or the application.
 */
import { app } from '../app';
import type { BrowserWindow } from '../browserWindow';

export interface Role {
  label: string;
  /** The key that the role brings, unless pages know it by themselves. */
  accelerator?: string;
  /**
   * Left out where a role brings no more than a label, as `about` does, so a caller must allow for
   * its absence.
   */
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
  minimize: {
    label: 'Minimize',
    accelerator: 'CmdOrCtrl+M',
    run: (window) => window.minimize(),
  },
  zoom: { label: 'Zoom', run: (window) => window.maximize() },
  togglefullscreen: {
    label: 'Toggle Full Screen',
    run: (window) => window.setFullScreen(!window.isFullScreen()),
  },
  reload: { label: 'Reload', accelerator: 'CmdOrCtrl+R', run: reload },
  forcereload: { label: 'Force Reload', accelerator: 'CmdOrCtrl+Shift+R', run: reload },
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

/**
 * A declaration, as `edit` is, because `ROLES` uses both while it is being built, further up.
 */
function reload({ webContents }: BrowserWindow): void {
  webContents.reload();
}

/** Has the page's text field do what its own keys do. */
function edit(command: string): Role['run'] {
  return ({ webContents }) =>
    webContents.tell(async ({ session }) => {
      // No key is named, so `commands` alone does the editing and no letter is typed.
      await session.send('Input.dispatchKeyEvent', { type: 'keyDown', commands: [command] });
      await session.send('Input.dispatchKeyEvent', { type: 'keyUp' });
    });
}
