import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import { useAppStore } from '@app/stores/useAppStore';
import { AnimatedDialogContent, Dialog } from '@app/ui/Dialog';
import { Spinner } from '@app/ui/Spinner';
import { lazy, Suspense } from 'react';

const LogbookScreen = lazy(() => import('./LogbookScreen'));

/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  const isOpen = useAppStore((state) => state.logbook.open);
  const close = useAppStore((state) => state.closeLogbook);
  useFeatureOpened('logbook', isOpen);
  return (
    <Dialog open={isOpen} onOpenChange={(open) => !open && close()}>
      <AnimatedDialogContent
        centered
        aria-describedby={undefined}
        className="flex h-[min(50rem,100%-4rem)] w-[min(72rem,100%-2rem)] flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg"
      >
        <Suspense fallback={<Spinner className="m-auto" />}>
          <LogbookScreen />
        </Suspense>
      </AnimatedDialogContent>
    </Dialog>
  );
}
