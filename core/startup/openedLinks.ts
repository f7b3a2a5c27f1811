/*
 * Leads each way in which the system hands over a link or file to the same `links`. Listeners are
 * set up first, then this start's own arguments are opened.
 */
import type { AppLinks } from '@core/links/appLinks';
import { registerAppScheme } from '@core/links/appScheme';
import type { MainWindow } from '@core/windows/mainWindow';
import type { App } from 'electron';

interface OpenedLinkDeps {
  electron: { app: Pick<App, 'on' | 'setAsDefaultProtocolClient'> };
  process: NodeJS.Process;
  mainWindow: Pick<MainWindow, 'ensure'>;
  links: Pick<AppLinks, 'openArguments' | 'openPlanFile' | 'openUrl'>;
}

/** Opens the links and files that this start names, that later starts name, or that macOS hands over. */
export function watchOpenedLinks({
  electron: { app },
  process,
  mainWindow,
  links,
}: OpenedLinkDeps): void {
  registerAppScheme(app, process);
  app.on('second-instance', (_event, args) => {
    // The window may have been closed since, and the link needs one to show up in.
    mainWindow.ensure();
    links.openArguments(args);
  });
  app.on('open-url', (event, address) => {
    // Tells Electron that the program deals with the address itself.
    event.preventDefault();
    links.openUrl(address);
  });
  app.on('open-file', (event, path) => {
    event.preventDefault();
    links.openPlanFile(path);
  });
  links.openArguments(process.argv);
}
