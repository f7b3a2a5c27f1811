import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import { AnimatedDialogContent, Dialog } from '@app/ui/Dialog';
import { Spinner } from '@app/ui/Spinner';
import { lazy, Suspense } from 'react';
import { useFlightPlanStore } from '../useFlightPlanStore';
import { useLatestBriefing } from './useLatestBriefing';

const SimbriefScreen = lazy(() => import('./SimbriefScreen'));

/** The pilot's latest SimBrief briefing. */
export function SimbriefDialog() {
  const isOpen = useFlightPlanStore((state) => state.simbriefDialogOpen);
  const close = useFlightPlanStore((state) => state.closeSimbriefDialog);
  const latest = useLatestBriefing();
  useFeatureOpened('simbrief', isOpen);

  return (
    <Dialog open={isOpen} onOpenChange={(open) => !open && close()}>
      <AnimatedDialogContent className="inset-x-0 top-14 mx-auto flex h-[min(56rem,100%-4.5rem)] w-[min(72rem,100%-2rem)] flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg">
        <Suspense fallback={<Spinner className="m-auto" />}>
          <SimbriefScreen {...latest} />
        </Suspense>
      </AnimatedDialogContent>
    </Dialog>
  );
}
