import { resolve } from 'node:path';
import { parseCliArgs } from '@core/cli/parseCliArgs';
import { startFlags } from '@core/cli/startFlags';
import type { MainWindow } from '@core/windows/mainWindow';
import type { App } from 'electron';
import type { AppLinks } from './appLinks';
import { APP_URL_SCHEME } from './parseAppUrl';

interface OpenedLinkDeps {
  electron: { app: Pick<App, 'on' | 'setAsDefaultProtocolClient'> };
  process: NodeJS.Process;
  mainWindow: Pick<MainWindow, 'ensure'>;
  links: Pick<AppLinks, 'deliver' | 'openArguments' | 'openPlanFile' | 'openUrl'>;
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
    mainWindow.ensure();
    links.openArguments(args);
    const flags = startFlags(parseCliArgs(args).flags);
    if (flags.length > 0) links.deliver({ kind: 'new-start-needed', flags });
  });
  app.on('open-url', (event, address) => {
    event.preventDefault();
    links.openUrl(address);
  });
  app.on('open-file', (event, path) => {
    event.preventDefault();
    links.openPlanFile(path);
  });
  links.openArguments(process.argv);
}

/** Has the system open our links with this program. */
function registerAppScheme(
  app: Pick<App, 'setAsDefaultProtocolClient'>,
  { defaultApp, execPath, argv: [, script], platform }: NodeJS.Process,
): void {
  // `registerDesktopEntry` does it: the shell would have most desktops open web pages with us.
  if (platform === 'linux') return;
  // In development the program is a script that the shell was started with.
  const isScript = defaultApp && script;
  if (isScript) app.setAsDefaultProtocolClient(APP_URL_SCHEME, execPath, [resolve(script)]);
  else app.setAsDefaultProtocolClient(APP_URL_SCHEME);
}
