import { openPlace } from '@app/ui/openPlace';
import { showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';

/** Shows a folder below X-Plane's in the system's file manager; an empty path is X-Plane's own. */
export async function openInXPlane(folder: string): Promise<void> {
  const xplanePath = await xplaneAPI.getPath();
  if (!(await appAPI.isSetupComplete())) {
    const context = { action: 'open_folder', cause: 'XPLANE_AWAY' } as const;
    showErrorToast('addon_manager', context, t('setup.missing'));
  } else if (xplanePath) await openPlace(xplanePath + folder);
}
