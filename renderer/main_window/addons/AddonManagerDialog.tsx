/*
 * Holds the dialog around the add-on manager and keeps its state in step with the rest of the app.
 * The screen itself is loaded separately and shown once it is there. Two hooks run whether or not
 * the dialog is open: one clears what belongs to the X-Plane folder being left, the other hands
 * the active installation to the scenery preferences.
 */
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { useActiveInstallation, useXPlanePath } from '@app/queries/useAppFacts';
import { useAppStore } from '@app/stores/useAppStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { useLoadedScreen } from '@app/ui/useLoadedScreen';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useSceneryPrefsStore } from './scenery/useSceneryPrefsStore';
import { NOTHING_BEGUN, showAddonTab, useAddonManagerStore } from './useAddonManagerStore';

/**
 * Kept outside the component, so that it stays the same function from one render to the next.
 */
const loadAddonManagerScreen = () => import('./AddonManagerScreen');

/** Scenery, aircraft and plugins: what is installed, and what is to be. */
export function AddonManagerDialog() {
  const isOpen = useAppStore((state) => state.showAddonManager);
  const AddonManagerScreen = useLoadedScreen(isOpen, loadAddonManagerScreen);
  const close = useAppStore((state) => state.closeAddonManager);
  const pendingTab = useAppStore((state) => state.pendingAddonTab);
  useForgetOtherInstallations();
  useFollowInstallation();

  useEffect(() => {
    if (!isOpen || !pendingTab) return;
    showAddonTab(pendingTab);
    // The wish for a tab is used up once it is met; otherwise the next opening would jump to that
    // tab again.
    useAppStore.getState().clearPendingAddonTab();
  }, [isOpen, pendingTab]);

  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={close}
      feature="addon_manager"
      className="h-[min(54rem,100%-4rem)] w-[min(76rem,100%-2rem)] flex-row"
      // A press beside it would end the look into an archive.
      onInteractOutside={(event) => event.preventDefault()}
      onEscapeKeyDown={(event) => {
        // During a drag, Escape must not close the dialog as well.
        if (useAddonManagerStore.getState().isDragging) event.preventDefault();
      }}
    >
      {AddonManagerScreen && <AddonManagerScreen />}
    </ScreenDialog>
  );
}

function useFollowInstallation(): void {
  const { data: installation } = useActiveInstallation();
  useEffect(() => {
    if (installation) useSceneryPrefsStore.getState().followInstallation(installation);
  }, [installation]);
}

/** What was found in one X-Plane folder must not show for the next. */
function useForgetOtherInstallations(): void {
  const client = useQueryClient();
  const { data: xplanePath } = useXPlanePath();
  useEffect(() => {
    if (!xplanePath) return;
    // Runs when the path changes or the component goes, not when a path first becomes known. Going
    // from folder A to B, it clears A's state before the effect runs for B.
    return () => {
      useAddonManagerStore.setState(NOTHING_BEGUN);
      void client.resetQueries({ queryKey: addonQueryKeys.all });
    };
  }, [client, xplanePath]);
}
