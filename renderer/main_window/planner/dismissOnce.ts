import { toast } from 'sonner';
import type { StoreApi } from 'zustand';

/** Takes a message away once the store no longer is what it speaks of. */
export function dismissOnce<State>(
  message: string | number,
  store: Pick<StoreApi<State>, 'subscribe'>,
  isOver: (state: State) => boolean,
): void {
  const stop = store.subscribe((state) => {
    if (!isOver(state)) return;
    stop();
    toast.dismiss(message);
  });
}
