import { installerRequestError, valueOrThrow } from '@app/addons/addonErrors';
import { addonQueryKeys } from '@app/addons/addonQueryKeys';
import type { DetectedAddon } from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';

const toError = installerRequestError;
const INSTALL = ['addon', 'install'];
/** Passwords are forgotten with the screen that asked for them. */
const FORGET_AT_ONCE = { gcTime: 0 };

interface Archives {
  filePaths: string[];
  /** By the archive's path. */
  passwords: Record<string, string>;
}

export const useAnalyzeArchives = () =>
  useMutation({
    mutationFn: async ({ filePaths, passwords }: Archives) =>
      valueOrThrow(await addonManagerAPI.installer.analyze(filePaths, passwords), toError),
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
      const { aircraft, plugins, sceneryList, luaScripts } = addonQueryKeys;
      for (const queryKey of [aircraft, plugins, sceneryList, luaScripts]) {
        void client.invalidateQueries({ queryKey });
      }
    },
    ...FORGET_AT_ONCE,
  });
}

/** Also one that was started before the screen was left and opened again. */
export const useIsInstalling = () => useIsMutating({ mutationKey: INSTALL }) > 0;
