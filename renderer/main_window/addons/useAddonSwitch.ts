import { showErrorToast } from '@app/ui/showErrorToast';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import { describeError } from '@common/text/errors';
import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { valueOrThrow } from './addonErrors';

interface Switchable {
  folderName: string;
  enabled: boolean;
}

interface AddonSwitch {
  listKey: QueryKey;
  toggle: (folderName: string) => Promise<AddonResult<unknown>>;
  toError: (error: AddonError) => Error;
  /** Other lists that tell whether the add-on is on. */
  alsoRefresh?: QueryKey[];
}

/**
 * Switches an add-on on or off. The list shows it at once, and takes it back when it fails. Switches
 * that are pressed faster than the disk follows wait for their turn.
 */
export function useAddonSwitch<Item extends Switchable>({
  listKey,
  toggle,
  toError,
  alsoRefresh = [],
}: AddonSwitch) {
  const client = useQueryClient();
  const mutationKey = [...listKey, 'switch'];
  const flip = (folderName: string) =>
    client.setQueryData<Item[]>(listKey, (list) =>
      list?.map((item) =>
        item.folderName === folderName ? { ...item, enabled: !item.enabled } : item,
      ),
    );

  return useMutation({
    mutationKey,
    scope: { id: mutationKey.join() },
    mutationFn: async (folderName: string) => valueOrThrow(await toggle(folderName), toError),
    onMutate: async (folderName) => {
      await client.cancelQueries({ queryKey: listKey });
      flip(folderName);
    },
    onError: (error, folderName) => {
      flip(folderName);
      const context = { action: 'addon_toggle', cause: error } as const;
      showErrorToast('addon_manager', context, describeError(error));
    },
    onSettled: () => {
      // What the disk holds before the last switch would undo those that still wait.
      if (client.isMutating({ mutationKey }) > 1) return;
      // Not awaited: the next switch needn't wait until everything has been looked through.
      for (const queryKey of [listKey, ...alsoRefresh]) void client.invalidateQueries({ queryKey });
    },
  });
}
