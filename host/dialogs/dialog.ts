/*
 * Offers Electron's dialogs on top of the host's own dialog windows. The three that answer first
 * take a prepared answer from the queue, and open a window only when there is none. Error boxes
 * answer nothing to their caller; their windows are gathered in `errorBoxes`, so that the
 * program's end can wait for them.
 */
import type * as Electron from 'electron';
import type { BrowserWindow } from '../browserWindow';
import { canShowWindows } from '../runningHost';
import { askForPath } from './askForPath';
import { openDialog } from './dialogWindow';
import { takeQueuedAnswer } from './queuedAnswers';

/** A dialog's options, after the window that it belongs to or alone. */
type Asked<Options> = [options: Options] | [window: BrowserWindow, options: Options];

let errorBoxes: Promise<unknown> = Promise.resolve();

/** The program ends once its errors were read. */
export const errorBoxesClosed = () => errorBoxes;

export const dialog = {
  async showOpenDialog(
    ...asked: Asked<Electron.OpenDialogOptions>
  ): Promise<Electron.OpenDialogReturnValue> {
    const answer = takeQueuedAnswer();
    // The prepared record is spread last, so it needs to name only the fields that differ from
    // these defaults.
    if (answer) return { canceled: false, filePaths: [], ...answer };
    const options = optionsOf(asked);
    const wanted = options.properties?.includes('openDirectory') ? 'folder' : 'file';
    const path = await askForPath({ ...options, over: placeOf(asked) }, wanted);
    // An empty path means that the dialog was cancelled or its window closed.
    return path ? { canceled: false, filePaths: [path] } : { canceled: true, filePaths: [] };
  },

  async showSaveDialog(
    ...asked: Asked<Electron.SaveDialogOptions>
  ): Promise<Electron.SaveDialogReturnValue> {
    const answer = takeQueuedAnswer();
    if (answer) return { canceled: false, filePath: '', ...answer };
    const filePath = await askForPath({ ...optionsOf(asked), over: placeOf(asked) }, 'new file');
    return { canceled: !filePath, filePath };
  },

  async showMessageBox(
    ...asked: Asked<Electron.MessageBoxOptions>
  ): Promise<Electron.MessageBoxReturnValue> {
    const answer = takeQueuedAnswer();
    if (answer) return { response: 0, checkboxChecked: false, ...answer };
    const options = optionsOf(asked);
    // Without a `cancelId`, Escape and closing the window answer 0, the same as the first button.
    const { message, detail = '', buttons = ['OK'], defaultId = 0, cancelId = 0 } = options;
    const { button } = await openDialog({
      over: placeOf(asked),
      title: message,
      text: detail,
      buttons,
      defaultButton: defaultId,
      cancelButton: cancelId,
    });
    return { response: button, checkboxChecked: false };
  },

  showErrorBox(title: string, content: string): void {
    // Written before the check below, so the error can be read even where no window can be shown.
    console.error(`${title}\n${content}`);
    if (!canShowWindows()) return;
    const box = openDialog({
      title,
      text: content,
      buttons: ['OK'],
      defaultButton: 0,
      cancelButton: 0,
    });
    // Joined to the earlier boxes and not put in their place: with two boxes open, the promise
    // waits for both. One handed out earlier does not wait for later boxes.
    errorBoxes = Promise.all([errorBoxes, box]);
  },
};

/**
 * The window is optional and comes first, so the number of arguments tells where the options are.
 */
function optionsOf<Options>(asked: Asked<Options>): Options {
  return asked.length === 1 ? asked[0] : asked[1];
}

/** Where the window is that the dialog belongs to. */
const placeOf = (asked: Asked<unknown>) => (asked.length === 1 ? undefined : asked[0].getBounds());
