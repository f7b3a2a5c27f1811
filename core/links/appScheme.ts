import { resolve } from 'node:path';
import type { App } from 'electron';
import { APP_URL_SCHEME } from './parseAppUrl';

/** Has the system open our links with this program. */
export function registerAppScheme(
  app: Pick<App, 'setAsDefaultProtocolClient'>,
  { defaultApp, execPath, argv: [, script] }: NodeJS.Process,
): void {
  // In development the program is a script that the shell was started with.
  const isScript = defaultApp && script;
  if (isScript) app.setAsDefaultProtocolClient(APP_URL_SCHEME, execPath, [resolve(script)]);
  else app.setAsDefaultProtocolClient(APP_URL_SCHEME);
}
