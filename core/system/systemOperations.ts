/*
 * Registers the operations by which pages act on the pilot's system. Arguments are checked by a
 * zod tuple first, and where the registration names an answer, a page with a bad argument gets
 * that one. Several handlers also turn failures into an answer instead of a rejection: a text, an
 * object with success false, false or null. The log file and the data folder come from the
 * dependencies, so the operations on them take no path from a page.
 */
import { stat } from 'node:fs/promises';
import { errorText } from '@common/text/errors';
import type { OperationRegistry } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import { isWebAddress } from '@core/windows/appPage';
import type { MainWindow } from '@core/windows/mainWindow';
import { z } from 'zod';
import { createFileDialogs } from './fileDialogs';

interface SystemOperationDeps {
  electron: Pick<typeof import('electron'), 'clipboard' | 'ClipboardItem' | 'dialog' | 'shell'>;
  mainWindow: Pick<MainWindow, 'current'>;
  logger: Logger;
  logFilePath: string;
  userDataFolder: string;
}

const PNG_ADDRESS = 'data:image/png;base64,';

/**
 * Looks for two dots anywhere in the text, not just as a path segment: /a/../b is refused, and so
 * is /a/b..c.
 */
const path = z
  .string()
  .max(1_000)
  .refine((text) => !text.includes('..'));
const address = z.string().max(2_000);
const folderQuestion = z.object({
  title: z.string().optional(),
  defaultPath: z.string().optional(),
});

/** What pages may have the pilot's system do: open files and addresses, copy, choose a folder. */
export function registerSystemOperations(
  { handle }: OperationRegistry,
  { electron, mainWindow, logger, logFilePath, userDataFolder }: SystemOperationDeps,
): void {
  const { clipboard, ClipboardItem, shell } = electron;
  const { pickFile } = createFileDialogs({ electron, mainWindow });

  /** Answers why the system could not open it, if so. */
  async function openPath(path: string): Promise<string> {
    // Electron reports failure here by resolving with a message, and success by resolving with an
    // empty string, so it is the text that has to be checked and no catch would notice.
    const failure = await shell.openPath(path);
    if (failure) logger.warn(`Could not open ${path}: ${failure}`);
    return failure;
  }

  handle('app:getLogPath', () => logFilePath);
  handle('app:openLogFile', () => openPath(logFilePath));
  // Gives nothing back, so unlike the two openPath operations around it this one can't tell the
  // page of a failure.
  handle('app:openLogFolder', () => shell.showItemInFolder(logFilePath));
  handle('app:getConfigPath', () => userDataFolder);
  handle('app:openConfigFolder', () => openPath(userDataFolder));

  handle(
    'app:openPath',
    z.tuple([path]),
    async ([path]) => {
      try {
        // Only folders are opened. A file is shown in its folder instead, as opening it would hand
        // it to whatever program the system has for it. stat rejects when nothing is there, and
        // the await in the return keeps a rejection of openPath within this try as well.
        if ((await stat(path)).isDirectory()) return await openPath(path);
        shell.showItemInFolder(path);
        return '';
      } catch (error) {
        return errorText(error);
      }
    },
    { answer: 'Invalid path' },
  );

  handle(
    'app:openExternal',
    z.tuple([address]),
    async ([address]) => {
      // Comes first so that the two mistakes get different answers: 'corvane' is no URL at all,
      // while an ftp address is one and only fails the next check.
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
    },
    { answer: { success: false, error: 'Invalid URL' } },
  );

  handle('app:clipboardWrite', z.tuple([z.string()]), ([text]) => clipboard.writeText(text));
  handle(
    'app:clipboardWriteImage',
    z.tuple([z.string().startsWith(PNG_ADDRESS)]),
    async ([address]) => {
      // The schema made sure of the prefix, so what follows it is the data. Buffer.from skips
      // characters that aren't base64 instead of throwing, which leaves an empty result as the
      // only sign that there was nothing to decode.
      const image = Buffer.from(address.slice(PNG_ADDRESS.length), 'base64');
      if (image.length === 0) return false;
      try {
        const type = 'image/png';
        await clipboard.write([new ClipboardItem({ [type]: new Blob([image], { type }) })]);
        return true;
      } catch (error) {
        logger.warn('Clipboard image write failed', error);
        return false;
      }
    },
    { answer: false },
  );

  handle('app:pickDirectory', z.tuple([folderQuestion]), async ([{ title, defaultPath }]) => {
    try {
      // Null comes back when the pilot cancels, when another dialog is already open and, through
      // the catch, when the dialog fails. defaultPath is left out altogether when it wasn't given,
      // and not passed as undefined.
      return await pickFile({
        title: title ?? 'Select folder',
        ...(defaultPath !== undefined && { defaultPath }),
        properties: ['openDirectory', 'createDirectory'],
      });
    } catch (error) {
      logger.error('app:pickDirectory failed', error);
      return null;
    }
  });
}
