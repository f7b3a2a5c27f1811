/*
 * Registers the handlers through which a page reaches the operating system: shell, clipboard and
 * folder dialog. The log path and user data folder come fixed from the dependencies, while values
 * sent by a page arrive untyped and are checked before they reach Electron. Handlers share no
 * changing state, so they can run in any order. A refused value leads to a quiet return, false,
 * null or an error object, depending on the operation.
 */
import { stat } from 'node:fs/promises';
import { isPlainObject } from '@common/collections/isPlainObject';
import { errorText } from '@common/text/errors';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import { isWebAddress } from '@core/windows/appPage';
import type { MainWindow } from '@core/windows/mainWindow';
import type { OpenDialogOptions } from 'electron';

interface SystemOperationDeps {
  electron: Pick<typeof import('electron'), 'clipboard' | 'ClipboardItem' | 'dialog' | 'shell'>;
  mainWindow: Pick<MainWindow, 'current'>;
  logger: Logger;
  logFilePath: string;
  userDataFolder: string;
}

const MAX_PATH_LENGTH = 1_000;
const MAX_ADDRESS_LENGTH = 2_000;
/**
 * Serves both as the test for an image address and as the length to cut off before decoding.
 */
const PNG_ADDRESS = 'data:image/png;base64,';

/** What pages may have the pilot's system do: open files and addresses, copy, choose a folder. */
export function registerSystemOperations(
  registry: OperationRegistry,
  { electron, mainWindow, logger, logFilePath, userDataFolder }: SystemOperationDeps,
): void {
  const { clipboard, ClipboardItem, dialog, shell } = electron;

  registry.handle('app:getLogPath', () => logFilePath);
  registry.handle('app:openLogFile', async () => {
    await shell.openPath(logFilePath);
  });
  registry.handle('app:openLogFolder', () => shell.showItemInFolder(logFilePath));
  registry.handle('app:getConfigPath', () => userDataFolder);
  registry.handle('app:openConfigFolder', async () => {
    await shell.openPath(userDataFolder);
  });

  registry.handle('app:openPath', async (_context, path) => {
    if (typeof path !== 'string' || path.length > MAX_PATH_LENGTH || path.includes('..')) return;
    // A failed stat becomes null, so a path that does not exist ends here without an error.
    const found = await stat(path).catch(() => null);
    // A folder is opened itself; a file is only shown in its folder, not opened with its program.
    if (found?.isDirectory()) await shell.openPath(path);
    else if (found) shell.showItemInFolder(path);
  });

  registry.handle('app:openExternal', async (_context, address) => {
    if (typeof address !== 'string' || address.length > MAX_ADDRESS_LENGTH) {
      return { success: false, error: 'Invalid URL' };
    }
    // Parsed before the scheme is judged, so that malformed text and a well-formed address of
    // another scheme get different errors.
    if (!URL.canParse(address)) return { success: false, error: 'Invalid URL format' };
    if (!isWebAddress(address)) {
      return { success: false, error: 'Only HTTP/HTTPS URLs are allowed' };
    }
    try {
      await shell.openExternal(address);
      return { success: true };
    } catch (error) {
      return { success: false, error: errorText(error) };
    }
  });

  registry.handle('app:clipboardWrite', async (_context, text) => {
    if (typeof text === 'string') await clipboard.writeText(text);
  });
  registry.handle('app:clipboardWriteImage', async (_context, address) => {
    if (typeof address !== 'string' || !address.startsWith(PNG_ADDRESS)) return false;
    const image = Buffer.from(address.slice(PNG_ADDRESS.length), 'base64');
    // Base64 decoding skips characters it does not know instead of throwing: "!!!!" after the
    // prefix gives zero bytes and is refused here.
    if (image.length === 0) return false;
    try {
      const type = 'image/png';
      await clipboard.write([new ClipboardItem({ [type]: new Blob([image], { type }) })]);
      return true;
    } catch (error) {
      logger.warn('Clipboard image write failed', error);
      return false;
    }
  });

  registry.handle('app:pickDirectory', async (_context, options) => {
    // Anything but a plain object counts as no options, which leaves the default title and no
    // starting folder.
    const { title, defaultPath } = isPlainObject(options) ? options : {};
    const dialogOptions: OpenDialogOptions = {
      title: typeof title === 'string' ? title : 'Select folder',
      ...(typeof defaultPath === 'string' && { defaultPath }),
      properties: ['openDirectory', 'createDirectory'],
    };
    try {
      const window = mainWindow.current();
      const { filePaths } = window
        ? await dialog.showOpenDialog(window, dialogOptions)
        : await dialog.showOpenDialog(dialogOptions);
      // A cancelled dialog has an empty list, which becomes null.
      return filePaths[0] ?? null;
    } catch (error) {
      logger.error('app:pickDirectory failed', error);
      return null;
    }
  });
}
