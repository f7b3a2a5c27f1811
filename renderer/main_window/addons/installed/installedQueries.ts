/*
 * Holds the queries that read installed add-ons through addonManagerAPI and the mutations that
 * switch, lock or delete them. A query stores its result under a key from addonQueryKeys, and a
 * mutation names the keys whose lists its change has made stale. Reading and changing are thus
 * joined only by those keys: a change that leaves one out would let that list show the old state
 * until its next scan. The list scans and the changes share one error converter, toError.
 */
import { browserActionError, valueOrThrow } from '@app/addons/addonErrors';
import { useAddonChange } from '@app/addons/useAddonChange';
import { useAddonSwitch } from '@app/addons/useAddonSwitch';
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { queryKeys } from '@app/queries/queryKeys';
import type { InstalledAircraft, InstalledPlugin } from '@common/addons/installedAddons';
import { skipToken, useQuery } from '@tanstack/react-query';

const toError = browserActionError;
/**
 * The disk is looked through each time that a list is shown or the pilot comes back to it. Why it
 * can't be is told at once.
 */
const ALWAYS_ANEW = { staleTime: 0, refetchOnWindowFocus: true, retry: false };
/**
 * 30 * 60,000 ms is 1,800,000 ms, or half an hour. It counts from the moment when no mounted
 * component uses the icon any more, so coming back to the list within that time needs no new read.
 */
const ICON_KEPT_MS = 30 * 60_000;

/**
 * Passing false for enabled holds the scan back, while a list that is already cached can still be
 * read.
 */
export const useAircraftList = (enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.aircraft,
    // React Query takes a query as failed only when its function throws or rejects, so the result
    // object has to go through valueOrThrow before it is handed over.
    queryFn: async () => valueOrThrow(await addonManagerAPI.browser.scanAircraft(), toError),
    ...ALWAYS_ANEW,
    enabled,
  });

export const usePluginList = (enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.plugins,
    queryFn: async () => valueOrThrow(await addonManagerAPI.browser.scanPlugins(), toError),
    ...ALWAYS_ANEW,
    enabled,
  });

/**
 * With a null or empty folder the query gets skipToken and does not run, even when enabled is
 * true. Each aircraft folder has its own cache key, so the liveries of two aircraft do not
 * overwrite each other.
 */
export const useLiveryList = (aircraftFolder: string | null, enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.liveries(aircraftFolder),
    queryFn: aircraftFolder
      ? async () =>
          valueOrThrow(await addonManagerAPI.browser.scanLiveries(aircraftFolder), toError)
      : skipToken,
    ...ALWAYS_ANEW,
    enabled,
  });

export const useLuaScriptList = (enabled = true) =>
  useQuery({
    queryKey: addonQueryKeys.luaScripts,
    queryFn: async () => valueOrThrow(await addonManagerAPI.browser.scanLuaScripts(), toError),
    ...ALWAYS_ANEW,
    enabled,
  });

/** The picture as a data address; null where it can't be read. */
export const useAircraftIcon = (path: string | null) =>
  useQuery({
    queryKey: addonQueryKeys.aircraftIcon(path),
    queryFn: path ? () => addonManagerAPI.browser.getAircraftIcon(path) : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: ICON_KEPT_MS,
  });

/**
 * Aircraft are cached under two keys, the installed list and the launch list, and deleting one
 * makes both out of date.
 */
const aircraftLists = () => [addonQueryKeys.aircraft, queryKeys.launchAircraft];
const pluginLists = () => [addonQueryKeys.plugins];
/**
 * The plugin list belongs here as well, because a plugin entry carries hasScripts and scriptCount,
 * which its card shows.
 */
const scriptLists = () => [addonQueryKeys.luaScripts, addonQueryKeys.plugins];

/**
 * The installed list is named by listKey; the launch list has to be added through alsoRefresh, or
 * it would not hear of the switch.
 */
export const useToggleAircraft = () =>
  useAddonSwitch<InstalledAircraft>({
    listKey: addonQueryKeys.aircraft,
    toggle: (folderName) => addonManagerAPI.browser.toggleAircraft(folderName),
    toError,
    alsoRefresh: [queryKeys.launchAircraft],
  });

export const useDeleteAircraft = () =>
  useAddonChange({
    change: (folderName: string) => addonManagerAPI.browser.deleteAircraft(folderName),
    toError,
    refresh: aircraftLists,
  });

export const useLockAircraft = () =>
  useAddonChange({
    change: (folderName: string) => addonManagerAPI.browser.lockAircraft(folderName),
    toError,
    // Only the installed list is refreshed after a lock, unlike after a delete, which goes through
    // aircraftLists.
    refresh: () => [addonQueryKeys.aircraft],
  });

export const useTogglePlugin = () =>
  useAddonSwitch<InstalledPlugin>({
    listKey: addonQueryKeys.plugins,
    toggle: (folderName) => addonManagerAPI.browser.togglePlugin(folderName),
    toError,
  });

export const useDeletePlugin = () =>
  useAddonChange({
    change: (folderName: string) => addonManagerAPI.browser.deletePlugin(folderName),
    toError,
    refresh: pluginLists,
  });

export const useLockPlugin = () =>
  useAddonChange({
    change: (folderName: string) => addonManagerAPI.browser.lockPlugin(folderName),
    toError,
    refresh: pluginLists,
  });

export const useDeleteLivery = () =>
  useAddonChange({
    change: ({ aircraftFolder, liveryFolder }: { aircraftFolder: string; liveryFolder: string }) =>
      addonManagerAPI.browser.deleteLivery(aircraftFolder, liveryFolder),
    toError,
    // The key is built from the arguments of the deletion itself, so the liveries of that one
    // aircraft are refreshed along with both aircraft lists: three keys in all.
    refresh: ({ aircraftFolder }) => [addonQueryKeys.liveries(aircraftFolder), ...aircraftLists()],
  });

export const useToggleLuaScript = () =>
  useAddonChange({
    change: (fileName: string) => addonManagerAPI.browser.toggleLuaScript(fileName),
    toError,
    refresh: scriptLists,
  });

export const useDeleteLuaScript = () =>
  useAddonChange({
    change: (fileName: string) => addonManagerAPI.browser.deleteLuaScript(fileName),
    toError,
    refresh: scriptLists,
  });
