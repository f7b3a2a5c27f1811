import { useAppStore } from '@app/stores/useAppStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { lazy } from 'react';

const LogbookScreen = lazy(() => import('./LogbookScreen'));

/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  const isOpen = useAppStore((state) => state.logbook.open);
  const close = useAppStore((state) => state.closeLogbook);
  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={close}
      feature="logbook"
      className="h-[min(50rem,100%-4rem)] w-[min(72rem,100%-2rem)]"
    >
      <LogbookScreen />
    </ScreenDialog>
  );
}
