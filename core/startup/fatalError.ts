import { errorText } from '@common/text/errors';
import type { App, Dialog } from 'electron';

export interface FatalErrorShell {
  app: Pick<App, 'quit'>;
  dialog: Pick<Dialog, 'showErrorBox'>;
}

/** Tells the pilot why the program can't go on, and ends it. */
export function endWithFatalError(
  { app, dialog }: FatalErrorShell,
  text: string,
  error: unknown,
): void {
  dialog.showErrorBox('Corvane — Fatal Error', `${text}\n\n${errorText(error)}`);
  app.quit();
}
