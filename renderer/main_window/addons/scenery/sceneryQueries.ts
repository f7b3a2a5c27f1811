/*
 * Wraps the scenery calls of addonManagerAPI in hooks, two that read and the rest that write.
 * Reads are cached under shared query keys, and a write names the keys that are out of date after
 * it, so components get the new list without passing it around. The switch for a single pack is
 * given the list's key instead.
 */
import { sceneryActionError, valueOrThrow } from '@app/addons/addonErrors';
import { useAddonChange } from '@app/addons/useAddonChange';
import { useAddonSwitch } from '@app/addons/useAddonSwitch';
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { useQuery } from '@tanstack/react-query';

const toError = sceneryActionError;

/**
 * X-Plane's list of scenery packs. Switched off, it still answers what has been read already, but
 * has nothing looked through.
 */
export const useSceneryList = (enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.sceneryList,
    // A damaged list comes back as an answer with ok false, not as a rejection. It has to be
    // thrown for the query to count as failed.
    queryFn: async () => valueOrThrow(await addonManagerAPI.scenery.analyze(), toError),
    staleTime: 0,
    refetchOnWindowFocus: true,
    retry: false,
    enabled,
  });

export const useSceneryBackups = (enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.sceneryBackups,
    // The answer is used as it is, with no result to unwrap.
    queryFn: () => addonManagerAPI.scenery.listBackups(),
    // Each change of the list leaves another one.
    staleTime: 0,
    enabled,
  });

const refreshList = () => [addonQueryKeys.sceneryList];

export const useSortScenery = () =>
  useAddonChange({
    // Without overrides, an empty record is sent.
    change: (overrides: Record<string, SceneryPriority> = {}) =>
      addonManagerAPI.scenery.sort(overrides),
    toError,
    refresh: refreshList,
  });

export const useSaveSceneryOrder = () =>
  useAddonChange({
    // The position in the array is the new place, so the names have to come in their final order.
    change: (folderNames: string[]) => addonManagerAPI.scenery.saveOrder(folderNames),
    toError,
    refresh: refreshList,
  });

export const useSetSceneryEnabled = () =>
  useAddonChange({
    // One call switches all the named packs to the same state.
    change: ({ folderNames, enabled }: { folderNames: string[]; enabled: boolean }) =>
      addonManagerAPI.scenery.setEnabled(folderNames, enabled),
    toError,
    refresh: refreshList,
  });

export const useToggleScenery = () =>
  useAddonSwitch<SceneryPack>({
    listKey: addonQueryKeys.sceneryList,
    // Sends the name alone and not the wanted state, unlike setEnabled.
    toggle: (folderName) => addonManagerAPI.scenery.toggle(folderName),
    toError,
  });

export const useDeleteScenery = () =>
  useAddonChange({
    change: (folderName: string) => addonManagerAPI.scenery.deleteScenery(folderName),
    toError,
    refresh: refreshList,
  });

export const useRestoreSceneryBackup = () =>
  useAddonChange({
    change: (backupPath: string) => addonManagerAPI.scenery.restore(backupPath),
    toError,
    // A restore starts from the backups on show, so they are read again along with the list. After
    // other changes, staleTime 0 has them reread when they are next mounted.
    refresh: () => [addonQueryKeys.sceneryList, addonQueryKeys.sceneryBackups],
  });
