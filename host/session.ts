import type * as Electron from 'electron';
import { BrowserWindow } from './browserWindow';
import { ignoreGone } from './chromium/devtools';
import { pageSchemes } from './protocol';
import { runningHost } from './runningHost';

/** Chromium's names of the permissions that a program may want to grant. */
const PERMISSIONS = {
  'clipboard-read': 'clipboardReadWrite',
  'clipboard-sanitized-write': 'clipboardSanitizedWrite',
  notifications: 'notifications',
} as const;

type Permission = keyof typeof PERMISSIONS;
type PermissionHandler = (
  page: Electron.WebContents | null,
  permission: Permission,
  answer: (isGranted: boolean) => void,
  details: { requestingUrl: string },
) => void;

const defaultSession = {
  /** Chromium wants the answers before a page asks. What is not granted is refused. */
  setPermissionRequestHandler(handler: PermissionHandler): void {
    const granted = new Set<Permission>();
    for (const permission of Object.keys(PERMISSIONS) as Permission[]) {
      const grant = (isGranted: boolean) => isGranted && granted.add(permission);
      // Windows show no pages but the program's own.
      handler(null, permission, grant, { requestingUrl: `${pageSchemes[0]}://` });
    }
    runningHost()
      .chromium.browser.send('Browser.grantPermissions', {
        permissions: [...granted].map((permission) => PERMISSIONS[permission]),
      })
      .catch(ignoreGone);
  },

  async clearCache(): Promise<void> {
    const [window] = BrowserWindow.getAllWindows();
    await window?.webContents.run(({ session }) => session.send('Network.clearBrowserCache'));
  },
};

export const session = { defaultSession };
