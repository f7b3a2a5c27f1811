import type * as Electron from 'electron';
import { BrowserWindow, onWindowOpened } from './browserWindow';

let themeSource: Electron.NativeTheme['themeSource'] = 'system';

onWindowOpened(applyTheme);

export const nativeTheme: Pick<Electron.NativeTheme, 'themeSource'> = {
  get themeSource() {
    return themeSource;
  },
  set themeSource(source) {
    themeSource = source;
    BrowserWindow.getAllWindows().forEach(applyTheme);
  },
};

function applyTheme({ webContents }: BrowserWindow): void {
  const value = themeSource === 'system' ? '' : themeSource;
  webContents.tell(({ session }) =>
    session.send('Emulation.setEmulatedMedia', {
      features: [{ name: 'prefers-color-scheme', value }],
    }),
  );
}
