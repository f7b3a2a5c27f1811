/*
 * Bundles the writing hooks into one object with pending flags and functions ready for the panel.
 * Every write except the single toggle passes through tellFailure, which yields whether it worked.
 * Sorting, saving and restoring set the order of the whole list, so on success they also clear the
 * unsaved order in the store; switching and deleting leave it alone.
 */
import { tellFailure } from '@app/addons/tellFailure';
import { useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import { useLasting } from '@app/addons/useLasting';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import {
  useDeleteScenery,
  useRestoreSceneryBackup,
  useSaveSceneryOrder,
  useSetSceneryEnabled,
  useSortScenery,
  useToggleScenery,
} from './sceneryQueries';
import type { CategoryOverrides } from './useSceneryPrefsStore';

export type SceneryChanges = ReturnType<typeof useSceneryChanges>;

/** The new order of all packs takes the place of the one that the pilot had not saved. */
async function replaceOrder(...change: Parameters<typeof tellFailure>): Promise<boolean> {
  // Takes tellFailure's own arguments, so the change is already running when it arrives here.
  const isDone = await tellFailure(...change);
  // After a failure the unsaved order stays, and the pilot's moves are not lost.
  if (isDone) useAddonManagerStore.setState({ unsavedOrder: null });
  return isDone;
}

/** Everything that writes X-Plane's list of packs. Each answers whether it succeeded. */
export function useSceneryChanges() {
  const { t } = useTranslation();
  const sort = useSortScenery();
  const save = useSaveSceneryOrder();
  const remove = useDeleteScenery();
  const restore = useRestoreSceneryBackup();
  // Its pending state is given out as isSwitchingMany and is not part of isBusy.
  const setEnabled = useSetSceneryEnabled();
  const toggle = useToggleScenery();
  const isSwitching = useLasting(toggle.isPending);

  return {
    isSorting: sort.isPending,
    isSaving: save.isPending,
    isDeleting: remove.isPending,
    isRestoring: restore.isPending,
    /** Several packs are being switched at once. */
    isSwitchingMany: setEnabled.isPending,
    isBusy:
      sort.isPending || save.isPending || remove.isPending || restore.isPending || isSwitching,

    toggle: toggle.mutate,
    sort: (overrides: CategoryOverrides) =>
      replaceOrder('scenery_auto_sort', sort.mutateAsync(overrides)),
    // Expects all packs and not a filtered view, since their names are sent as the complete order.
    save: (packs: readonly SceneryPack[]) =>
      replaceOrder(
        'scenery_save_order',
        save.mutateAsync(packs.map(({ folderName }) => folderName)),
      ),
    restore: (backupPath: string) =>
      replaceOrder('scenery_restore', restore.mutateAsync(backupPath)),
    // Resolves to nothing, whatever the outcome.
    async setEnabled(packs: readonly SceneryPack[], enabled: boolean) {
      // With nothing selected, no call is made.
      if (packs.length === 0) return;
      const folderNames = packs.map(({ folderName }) => folderName);
      await tellFailure('scenery_toggle', setEnabled.mutateAsync({ folderNames, enabled }));
    },
    // An unsaved order may still hold the deleted name; arrangePacks skips names that are no
    // longer listed.
    async remove(folderName: string) {
      const isGone = await tellFailure('scenery_delete', remove.mutateAsync(folderName));
      // Success is told here, as the pack merely vanishes from the list; tellFailure has dealt
      // with the other case.
      if (isGone) toast.success(t('addonManager.scenery.deleted', { name: folderName }));
    },
  };
}
