/*
 * Wraps Electron's dialogs for opening and saving so that callers get one path or null. The two
 * functions keep no state and differ only in the dialog they show.
 */
import type { MainWindow } from '@core/windows/mainWindow';
import type { Dialog, OpenDialogOptions, SaveDialogOptions } from 'electron';

export interface DialogDeps {
  electron: { dialog: Pick<Dialog, 'showOpenDialog' | 'showSaveDialog'> };
  mainWindow: Pick<MainWindow, 'current'>;
}

/** Asks the pilot for a file, over the main window where there is one. Null when he cancels. */
export function createFileDialogs({ electron: { dialog }, mainWindow }: DialogDeps) {
  return {
    async pickFile(options: OpenDialogOptions): Promise<string | null> {
      // Asked for at each call, because the main window may have been closed or opened since.
      const window = mainWindow.current();
      const { canceled, filePaths } = await (window
        ? dialog.showOpenDialog(window, options)
        : dialog.showOpenDialog(options));
      // An empty list or an empty path also becomes null, so callers need a single check.
      return (!canceled && filePaths[0]) || null;
    },
    async pickNewFile(options: SaveDialogOptions): Promise<string | null> {
      const window = mainWindow.current();
      const { canceled, filePath } = await (window
        ? dialog.showSaveDialog(window, options)
        : dialog.showSaveDialog(options));
      return (!canceled && filePath) || null;
    },
  };
}
