/*
 * Carries out changes to the X-Plane folders through xplaneAPI and boils their outcome down to one
 * error text. Each change answers null or a message to show; tellFailure clears the old message
 * and stores the new one, and run adds the busy flag around it. Adding takes two steps: pickFolder
 * checks the choice and leaves a draft in the settings screen store, and addFolder later reads it
 * from there.
 */
import { queryKeys } from '@app/queries/queryKeys';
import { folderProblems } from '@app/ui/folderProblems';
import { describeError } from '@common/text/errors';
import type { Installation } from '@common/xplane/installation';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';

/**
 * Stands in for a blank name. The box that asks for the name doesn't let a blank one through.
 */
const DEFAULT_NAME = 'Main';

/** Adds, switches and names X-Plane folders, one change at a time, and tells what went wrong. */
export function useInstallationChanges() {
  const { t } = useTranslation();
  const client = useQueryClient();
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);

  // Settles once the queries on screen have fetched again. Changes that go through run await it,
  // so the buttons stay disabled until the list is up to date.
  const refresh = () =>
    Promise.all(
      [queryKeys.installations, queryKeys.activeInstallation].map((queryKey) =>
        client.invalidateQueries({ queryKey }),
      ),
    );

  /** A change answers what keeps it from happening, or nothing. */
  async function tellFailure(change: () => Promise<string | null>): Promise<void> {
    setError(null);
    try {
      setError(await change());
    } catch (failure) {
      setError(describeError(failure));
    }
  }

  async function run(change: () => Promise<string | null>): Promise<void> {
    setBusy(true);
    await tellFailure(change);
    // Reached after a failure too, because tellFailure catches what the change throws.
    setBusy(false);
  }

  async function pickFolder(): Promise<string | null> {
    const choice = await xplaneAPI.browseForPath();
    // Closing the dialog without a choice is no error, so nothing is shown.
    if (!choice) return null;
    if (!choice.valid) {
      return `${t('setup.wrongFolder', { path: choice.path })} ${folderProblems(choice, t)}`;
    }
    const installations = await xplaneAPI.getInstallations();
    // A folder already in the list is refused under the name it goes by, and no draft is made.
    const known = installations.find(({ path }) => path === choice.path);
    if (known) return t('settings.xplane.alreadyAdded', { name: known.name });
    keepForLater({ newInstallation: { path: choice.path, name: '' } });
    return null;
  }

  /** The window starts over with the other folder, unless that is gone. */
  async function switchFolder({ id, name, path }: Installation): Promise<string | null> {
    // Only a refusal goes further. The folder is then checked again to find the reason, and if
    // that check has nothing to report, a general text takes its place.
    if (await xplaneAPI.switchInstallation(id)) return null;
    const reason = folderProblems(await xplaneAPI.validatePath(path), t);
    await refresh();
    return t('settings.xplane.switchFailed', { name, reason: reason || t('settings.notKept') });
  }

  async function addFolder(andSwitch: boolean): Promise<string | null> {
    const { newInstallation } = useSettingsScreenStore.getState();
    if (!newInstallation) return null;
    const name = newInstallation.name.trim() || DEFAULT_NAME;
    const added = await xplaneAPI.addInstallation(name, newInstallation.path);
    // Returns before the draft is cleared, so path and name are still in the box for another try.
    if (!added.success) return folderProblems(added, t) || t('settings.xplane.addFailed');
    // Cleared ahead of the switch, because the folder is stored by now whether or not the switch
    // succeeds. That path needs no refresh here, as switchFolder does it when it fails.
    keepForLater({ newInstallation: null });
    if (andSwitch) return switchFolder(added.installation);
    await refresh();
    return null;
  }

  return {
    isBusy,
    error,
    browse: () => run(pickFolder),
    add: ({ andSwitch }: { andSwitch: boolean }) => void run(() => addFolder(andSwitch)),
    switchTo: (installation: Installation) => run(() => switchFolder(installation)),
    remove: ({ id }: Installation) =>
      run(async () => {
        // The lists are fetched again on a refusal too, so the screen shows what is really stored.
        const isRemoved = await xplaneAPI.removeInstallation(id);
        await refresh();
        return isRemoved ? null : t('settings.notChanged');
      }),
    /** Often comes of a click on a button, which must not be disabled under the pointer. */
    rename: ({ id }: Installation, name: string) =>
      tellFailure(async () => {
        const isRenamed = await xplaneAPI.renameInstallation(id, name);
        await refresh();
        return isRenamed ? null : t('settings.notChanged');
      }),
  };
}
