import type { Foundation } from '@core/foundation';
import { startFileOf } from '@core/updates/packages/program';
import type { Windows } from '@core/windows/setUpWindows';
import { createAppLinks } from './appLinks';
import { registerDesktopEntry } from './desktopEntry';
import { registerFmsFileAssociation } from './fmsFileAssociation';
import { registerLinkOperations } from './linkOperations';
import { watchOpenedLinks } from './openedLinks';

export type Links = ReturnType<typeof setUpLinks>;

/** Links and flight plans that other programs or the system open. */
export function setUpLinks(
  { electron, platform, logger, registry }: Foundation,
  { mainWindow, pendingActions }: Pick<Windows, 'mainWindow' | 'pendingActions'>,
) {
  const links = createAppLinks({ electron, mainWindow, pendingActions, logger });
  watchOpenedLinks({ electron, process, mainWindow, links });
  registerLinkOperations(registry, { mainWindow, pendingActions });

  const { execPath } = process;
  if (electron.app.isPackaged && platform === 'win32') {
    void electron.app.whenReady().then(() => registerFmsFileAssociation({ execPath, logger }));
  }
  if (electron.app.isPackaged && platform === 'linux') {
    void registerDesktopEntry({ startFile: startFileOf(execPath, platform), logger });
  }
  return links;
}
