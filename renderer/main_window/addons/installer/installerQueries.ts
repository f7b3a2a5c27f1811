import {
  browserActionError,
  type InstallerRequestError,
  installerRequestError,
  valueOrThrow,
} from '@app/addons/addonErrors';
import { useAddonChange } from '@app/addons/useAddonChange';
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import type { AddonErrorCode } from '@common/addons/addonResult';
import type { AddonType, DetectedAddon } from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import { useIsMutating, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

const toError = installerRequestError;
const INSTALL = ['addon', 'install'];
/** Passwords are forgotten with the screen that asked for them. */
const FORGET_AT_ONCE = { gcTime: 0 };

/** What the pilot has to put right before anything can be offered. */
const NEEDS_PILOT: AddonErrorCode[] = [
  'PASSWORD_REQUIRED',
  'INVALID_PASSWORD',
  'NOT_FOUND',
  'XPLANE_AWAY',
];

export interface UnreadArchive {
  path: string;
  error: InstallerRequestError;
}

interface Archives {
  filePaths: readonly string[];
  /** By the archive's path. */
  passwords: Record<string, string>;
}

/** Aircraft and sceneries have such ones too, which nobody else is to use. */
const isProgram = (type: AddonType) => type === 'Plugin' || type === 'LuaScript';

/** Asks for one at a time, since a single one that can't be read would fail all of them. */
export const useAnalyzeArchives = () =>
  useMutation({
    mutationFn: async ({ filePaths, passwords }: Archives) => {
      let addons: DetectedAddon[] = [];
      const unread: UnreadArchive[] = [];
      const isRead = (path: string) => !unread.some((archive) => archive.path === path);
      const inArchive = (path: string) => addons.filter(({ sourcePath }) => sourcePath === path);
      for (const path of filePaths) {
        const result = await addonManagerAPI.installer.analyze([path], passwords);
        if (result.ok) addons.push(...result.value);
        else if (NEEDS_PILOT.includes(result.error.code)) throw toError(result.error);
        else unread.push({ path, error: toError(result.error) });
      }
      // Large add-ons come in several archives, of which one alone tells what it is.
      const parts = filePaths.filter(
        (path) => isRead(path) && inArchive(path).every(({ addonType }) => isProgram(addonType)),
      );
      const others = addons.filter(({ sourcePath }) => !parts.includes(sourcePath));
      if (others.length > 0 && parts.length > 0) {
        const result = await addonManagerAPI.installer.analyze(parts, passwords, others);
        if (result.ok) addons = [...others, ...result.value];
      }
      const unknown = filePaths.filter((path) => isRead(path) && inArchive(path).length === 0);
      return { addons, unread, unknown };
    },
    ...FORGET_AT_ONCE,
  });

export const usePrepareInstall = () =>
  useMutation({
    mutationFn: async (addons: DetectedAddon[]) =>
      valueOrThrow(await addonManagerAPI.installer.prepareInstall(addons), toError),
    ...FORGET_AT_ONCE,
  });

export function useInstallAddons() {
  const client = useQueryClient();
  return useMutation({
    mutationKey: INSTALL,
    mutationFn: async (tasks: InstallTask[]) =>
      valueOrThrow(await addonManagerAPI.installer.install(tasks), toError),
    onSuccess: () => {
      const { aircraft, plugins, sceneryList, luaScripts, backups } = addonQueryKeys;
      for (const queryKey of [aircraft, plugins, sceneryList, luaScripts, backups]) {
        void client.invalidateQueries({ queryKey });
      }
    },
    ...FORGET_AT_ONCE,
  });
}

export const useAddonBackups = () =>
  useQuery({
    queryKey: addonQueryKeys.backups,
    queryFn: () => addonManagerAPI.installer.listBackups(),
    staleTime: 0,
  });

export const useDeleteBackup = () =>
  useAddonChange({
    change: (path: string) => addonManagerAPI.installer.deleteBackup(path),
    toError: browserActionError,
    refresh: () => [addonQueryKeys.backups],
  });

/** Also one that was started before the screen was left and opened again. */
export const useIsInstalling = () => useIsMutating({ mutationKey: INSTALL }) > 0;
