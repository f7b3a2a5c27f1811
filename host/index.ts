/**
 * Stands in for the module `electron` where its runtime is not installed: the part of its API that
 * this program calls, on Node and an installed Chromium.
 */
export { app } from './app';
export { BrowserWindow } from './browserWindow';
export { ClipboardItem, clipboard } from './clipboard';
export { dialog } from './dialogs/dialog';
export { ipcMain } from './ipcMain';
export { Menu, MenuItem } from './menu/menu';
export { nativeTheme } from './nativeTheme';
export { net } from './net';
export { protocol } from './protocol';
export { screen } from './screen';
export { session } from './session';
export { shell } from './shell';

export const systemPreferences = { getUserDefault: () => '' };
