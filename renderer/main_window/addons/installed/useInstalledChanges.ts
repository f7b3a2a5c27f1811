/*
 * Turns the mutations for aircraft or plugins into the handful of actions that the cards need. The
 * two exported hooks differ only in the mutations and the error action they supply; useChanges
 * does the rest. Locking runs at once, whereas deleting first goes through the ask callback and
 * starts only when that calls back.
 */
import { tellFailure } from '@app/addons/tellFailure';
import type { AskToDelete } from '@app/addons/useDeleteQuestion';
import { useLasting } from '@app/addons/useLasting';
import type { ErrorContext } from '@app/ui/showErrorToast';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import {
  useDeleteAircraft,
  useDeletePlugin,
  useLockAircraft,
  useLockPlugin,
  useToggleAircraft,
  useTogglePlugin,
} from './installedQueries';

/**
 * The part of a mutation that useChanges relies on, so that aircraft and plugin mutations fit
 * alike.
 */
interface Change {
  mutate: (folderName: string) => void;
  mutateAsync: (folderName: string) => Promise<unknown>;
  isPending: boolean;
}

interface Changes {
  toggle: Change;
  lock: Change;
  remove: Change;
  deleteAction: ErrorContext['action'];
}

export const useAircraftChanges = (aircraft: readonly VersionedAddon[], ask: AskToDelete) =>
  useChanges(aircraft, ask, {
    toggle: useToggleAircraft(),
    lock: useLockAircraft(),
    remove: useDeleteAircraft(),
    deleteAction: 'aircraft_delete',
  });

export const usePluginChanges = (plugins: readonly VersionedAddon[], ask: AskToDelete) =>
  useChanges(plugins, ask, {
    toggle: useTogglePlugin(),
    lock: useLockPlugin(),
    remove: useDeletePlugin(),
    deleteAction: 'plugin_delete',
  });

/** What the cards of one kind of add-on do. */
function useChanges(
  addons: readonly VersionedAddon[],
  ask: AskToDelete,
  { toggle, lock, remove, deleteAction }: Changes,
) {
  const { t } = useTranslation();
  // Switching and locking pass through useLasting, while a running deletion counts as busy
  // directly in the returned isBusy.
  const isSwitching = useLasting(toggle.isPending || lock.isPending);
  // Taken out of the mutation objects so that the callbacks below depend on the functions alone
  // and not on objects that may be new with each render.
  const { mutateAsync: changeLock } = lock;
  const { mutateAsync: deleteAddon } = remove;

  const onLock = useCallback(
    (folderName: string) => void tellFailure('addon_lock', changeLock(folderName)),
    [changeLock],
  );
  const onDelete = useCallback(
    (folderName: string) => {
      // The question shows displayName, but the deletion goes by folderName. A folder that is not
      // in the current list raises no question and deletes nothing.
      const addon = addons.find((one) => one.folderName === folderName);
      if (!addon) return;
      const question = t('addonManager.browser.confirmDelete', { name: addon.displayName });
      ask(question, () => void tellFailure(deleteAction, deleteAddon(folderName)));
    },
    [addons, ask, deleteAction, deleteAddon, t],
  );
  return { isBusy: isSwitching || remove.isPending, onToggle: toggle.mutate, onLock, onDelete };
}
