/*
 * Wraps Electron's open and save dialogs so that callers get plain paths, and an empty list or
 * null when nothing was chosen. The pickers of one createFileDialogs call share the isAsking flag
 * through askOnce, so an open dialog also holds off a save dialog, and the other way round.
 * Another call of createFileDialogs has a flag of its own.
 */
import type { MainWindow } from '@core/windows/mainWindow';
import type { Dialog, OpenDialogOptions, SaveDialogOptions } from 'electron';

export interface DialogDeps {
  electron: { dialog: Pick<Dialog, 'showOpenDialog' | 'showSaveDialog'> };
  mainWindow: Pick<MainWindow, 'current'>;
}

/** Asks the pilot for files or a folder, over the main window where there is one. */
export function createFileDialogs({ electron: { dialog }, mainWindow }: DialogDeps) {
  let isAsking = false;
  /** A double click asks twice, and would open two dialogs. */
  async function askOnce(ask: () => Promise<string[]>): Promise<string[]> {
    // Looks like a cancelled dialog to the caller: pickFile and pickNewFile turn the empty list
    // into null.
    if (isAsking) return [];
    isAsking = true;
    // Clears the flag after a rejection too, or one failed dialog would block all later ones. ask
    // must be async for this: a synchronous throw would come before finally is attached.
    return ask().finally(() => {
      isAsking = false;
    });
  }
  const pickFiles = (options: OpenDialogOptions) =>
    askOnce(async () => {
      // Read when the dialog opens, not when the pickers are made, because the window may have
      // come or gone since.
      const window = mainWindow.current();
      const { canceled, filePaths } = await (window
        ? dialog.showOpenDialog(window, options)
        : dialog.showOpenDialog(options));
      return canceled ? [] : filePaths;
    });
  return {
    pickFiles,
    pickFile: async (options: OpenDialogOptions) => (await pickFiles(options))[0] ?? null,
    async pickNewFile(options: SaveDialogOptions) {
      const [path = null] = await askOnce(async () => {
        const window = mainWindow.current();
        const { canceled, filePath } = await (window
          ? dialog.showSaveDialog(window, options)
          : dialog.showSaveDialog(options));
        return canceled || !filePath ? [] : [filePath];
      });
      return path;
    },
  };
}
