import type { BrowserWindow, SystemPreferences } from 'electron';

/** Does what the pilot's system does when a title bar is double-clicked. */
export function handleTitleBarDoubleClick(
  window: BrowserWindow,
  platform: NodeJS.Platform,
  preferences: Pick<SystemPreferences, 'getUserDefault'>,
): void {
  const action =
    platform === 'darwin'
      ? preferences.getUserDefault('AppleActionOnDoubleClick', 'string')
      : 'Maximize';
  if (action === 'None') return;
  if (action === 'Minimize') window.minimize();
  else if (window.isMaximized()) window.unmaximize();
  else window.maximize();
}
