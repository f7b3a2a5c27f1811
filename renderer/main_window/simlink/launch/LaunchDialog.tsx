import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import { useAppStore } from '@app/stores/useAppStore';
import { AnimatedDialogContent, Dialog } from '@app/ui/Dialog';
import { Spinner } from '@app/ui/Spinner';
import { lazy, Suspense } from 'react';

const LaunchScreen = lazy(() => import('./LaunchScreen'));

/** Prepares the next flight, and starts it. */
export function LaunchDialog() {
  const isOpen = useAppStore((state) => state.showLaunchDialog);
  const { setShowLaunchDialog, clearPendingLaunch } = useAppStore.getState();
  const close = () => {
    setShowLaunchDialog(false);
    // Else a launch that still waits for the aircraft would begin as the pilot next opens the dialog.
    clearPendingLaunch();
  };
  useFeatureOpened('launch', isOpen);
  return (
    <Dialog open={isOpen} onOpenChange={(open) => open || close()}>
      <AnimatedDialogContent
        centered
        aria-describedby={undefined}
        className="flex h-[min(56rem,100%-4rem)] w-[min(90rem,100%-2rem)] flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg"
        // The search box takes the focus as soon as it is there.
        onOpenAutoFocus={(event) => event.preventDefault()}
      >
        <Suspense fallback={<Spinner className="m-auto" />}>
          <LaunchScreen />
        </Suspense>
      </AnimatedDialogContent>
    </Dialog>
  );
}
