import type { AddonError, AddonResult } from '@common/addons/addonResult';
import { type QueryKey, useMutation, useQueryClient } from '@tanstack/react-query';
import { valueOrThrow } from './addonErrors';

interface AddonChange<Input, Value> {
  change: (input: Input) => Promise<AddonResult<Value>>;
  toError: (error: AddonError) => Error;
  /** The lists that the change touches. It lasts until they have been read anew. */
  refresh: (input: Input) => QueryKey[];
}

/** A change of what is installed, after which the screen shows what the disk holds. */
export function useAddonChange<Input, Value>({
  change,
  toError,
  refresh,
}: AddonChange<Input, Value>) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: async (input: Input) => valueOrThrow(await change(input), toError),
    onSuccess: (_value, input) =>
      Promise.all(refresh(input).map((queryKey) => client.invalidateQueries({ queryKey }))),
  });
}
