import type { CallContext } from '@core/bridge/registry';
import type { MainWindow } from '@core/windows/mainWindow';

/** Lets a notice through only when the main window's own page sent it. */
export function fromMainWindow(
  mainWindow: Pick<MainWindow, 'isCaller'>,
  act: (...args: unknown[]) => void,
) {
  return (context: CallContext, ...args: unknown[]) => {
    if (mainWindow.isCaller(context)) act(...args);
  };
}
