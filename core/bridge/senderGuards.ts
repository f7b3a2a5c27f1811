import type { MainWindow } from '@core/windows/mainWindow';
import type { CallContext } from './registry';

/** Lets a notice through only when the main window's own page sent it. */
export function fromMainWindow<Args extends unknown[]>(
  mainWindow: Pick<MainWindow, 'isCaller'>,
  act: (...args: Args) => void,
) {
  return (args: Args, context: CallContext) => {
    if (mainWindow.isCaller(context)) act(...args);
  };
}
