/*
 * Keeps the chosen theme and has pages see it as `prefers-color-scheme`. Setting `themeSource`
 * passes it to the open windows and then emits `updated`; windows opened later get it through
 * `onWindowOpened`.
 */
import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';
import { BrowserWindow, onWindowOpened } from './browserWindow';

type Source = Electron.NativeTheme['themeSource'];
type Api = Pick<Electron.NativeTheme, 'themeSource' | 'shouldUseDarkColors'>;

/** Which theme the system itself has is not known here: it counts as a dark one. */
class NativeTheme extends EventEmitter implements Api {
  #source: Source = 'system';

  get themeSource(): Source {
    return this.#source;
  }

  set themeSource(source) {
    // Stored first, because `applyTheme` takes no theme but reads it back from `nativeTheme`.
    this.#source = source;
    BrowserWindow.getAllWindows().forEach(applyTheme);
    this.emit('updated');
  }

  get shouldUseDarkColors(): boolean {
    return this.#source !== 'light';
  }
}

export const nativeTheme = new NativeTheme();

onWindowOpened(applyTheme);

function applyTheme({ webContents }: BrowserWindow): void {
  const { themeSource } = nativeTheme;
  const value = themeSource === 'system' ? '' : themeSource;
  webContents.tell(({ session }) =>
    session.send('Emulation.setEmulatedMedia', {
      features: [{ name: 'prefers-color-scheme', value }],
    }),
  );
}
