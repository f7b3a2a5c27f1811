import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import { useXPlanePath } from '@app/queries/useAppFacts';
import { useAppStore } from '@app/stores/useAppStore';
import { AnimatedDialogContent, Dialog } from '@app/ui/Dialog';
import { Spinner } from '@app/ui/Spinner';
import { useQueryClient } from '@tanstack/react-query';
import { lazy, Suspense, useEffect } from 'react';
import { addonQueryKeys } from './addonQueryKeys';
import { showAddonTab, useAddonManagerStore } from './useAddonManagerStore';

const AddonManagerScreen = lazy(() => import('./AddonManagerScreen'));

/** Scenery, aircraft and plugins: what is installed, and what is to be. */
export function AddonManagerDialog() {
  const isOpen = useAppStore((state) => state.showAddonManager);
  const close = useAppStore((state) => state.closeAddonManager);
  const pendingTab = useAppStore((state) => state.pendingAddonTab);
  useFeatureOpened('addon_manager', isOpen);
  useForgetOtherInstallations();

  useEffect(() => {
    if (!isOpen || !pendingTab) return;
    showAddonTab(pendingTab);
    useAppStore.getState().clearPendingAddonTab();
  }, [isOpen, pendingTab]);

  return (
    <Dialog open={isOpen} onOpenChange={(open) => !open && close()}>
      <AnimatedDialogContent
        centered
        aria-describedby={undefined}
        className="flex h-[min(54rem,100%-4rem)] w-[min(76rem,100%-2rem)] overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg"
        // A press beside it would drop moves that are not saved, or an installation under review.
        onInteractOutside={(event) => event.preventDefault()}
        onEscapeKeyDown={(event) => {
          if (useAddonManagerStore.getState().isDragging) event.preventDefault();
        }}
      >
        <Suspense fallback={<Spinner className="m-auto" />}>
          <AddonManagerScreen />
        </Suspense>
      </AnimatedDialogContent>
    </Dialog>
  );
}

/** What was found in one X-Plane folder must not show for the next. */
function useForgetOtherInstallations(): void {
  const client = useQueryClient();
  const { data: xplanePath } = useXPlanePath();
  useEffect(() => {
    if (!xplanePath) return;
    return () => void client.resetQueries({ queryKey: addonQueryKeys.all });
  }, [client, xplanePath]);
}
