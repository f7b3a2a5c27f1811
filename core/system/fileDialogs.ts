import type { MainWindow } from '@core/windows/mainWindow';
import type { Dialog, OpenDialogOptions, SaveDialogOptions } from 'electron';

export interface DialogDeps {
  electron: { dialog: Pick<Dialog, 'showOpenDialog' | 'showSaveDialog'> };
  mainWindow: Pick<MainWindow, 'current'>;
}

/** Asks the pilot for a file or folder, over the main window where there is one. Null for none. */
export function createFileDialogs({ electron: { dialog }, mainWindow }: DialogDeps) {
  let isAsking = false;
  /** A double click asks twice, and would open two dialogs. */
  async function askOnce(ask: () => Promise<string | null>): Promise<string | null> {
    if (isAsking) return null;
    isAsking = true;
    return ask().finally(() => {
      isAsking = false;
    });
  }
  return {
    pickFile: (options: OpenDialogOptions) =>
      askOnce(async () => {
        const window = mainWindow.current();
        const { canceled, filePaths } = await (window
          ? dialog.showOpenDialog(window, options)
          : dialog.showOpenDialog(options));
        return (!canceled && filePaths[0]) || null;
      }),
    pickNewFile: (options: SaveDialogOptions) =>
      askOnce(async () => {
        const window = mainWindow.current();
        const { canceled, filePath } = await (window
          ? dialog.showSaveDialog(window, options)
          : dialog.showSaveDialog(options));
        return (!canceled && filePath) || null;
      }),
  };
}
