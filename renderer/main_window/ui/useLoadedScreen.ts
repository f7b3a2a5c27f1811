import { type ComponentType, useEffect, useState } from 'react';

/**
 * The content of a large dialog, whose code is loaded as the dialog first opens; null until then. React
 * would hold a `lazy` one back for 300 ms, and never load it again after that failed once.
 */
export function useLoadedScreen<Props>(
  isOpen: boolean,
  load: () => Promise<{ default: ComponentType<Props> }>,
): ComponentType<Props> | null {
  const [Screen, setScreen] = useState<ComponentType<Props> | null>(null);
  const [failure, setFailure] = useState<unknown>(null);
  const isDue = isOpen && Screen === null;
  useEffect(() => {
    if (!isDue) return;
    let isAwaited = true;
    const fail = (error: unknown) => {
      if (isAwaited) setFailure(error);
    };
    load().then((module) => setScreen(() => module.default), fail);
    return () => {
      isAwaited = false;
    };
  }, [isDue, load]);
  if (failure !== null) throw failure;
  return Screen;
}
