import type { AppAction } from '@common/app/appAction';

export type PendingActions = ReturnType<typeof createPendingActions>;

/** Keeps what the main window's page is asked to do until the page can do it. */
export function createPendingActions() {
  let actions: AppAction[] = [];
  let isReady = false;

  return {
    /** Whether the page takes actions as they come. */
    isReady: () => isReady,
    push: (action: AppAction) => void actions.push(action),

    /** For the page that is ready from now on. */
    drain(): AppAction[] {
      const drained = actions;
      actions = [];
      isReady = true;
      return drained;
    },

    /** The page has gone; the next one will drain. */
    reset(): void {
      isReady = false;
    },
  };
}
