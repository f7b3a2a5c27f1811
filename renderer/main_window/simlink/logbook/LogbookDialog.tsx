/*
 * Opens the logbook in a dialog according to the app store and loads its content on demand. The
 * code of the screen and the flights are requested side by side.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { useLoadedScreen } from '@app/ui/useLoadedScreen';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { flightRowsQuery } from './useFlights';

/**
 * Kept outside the component so that the function stays the same between renders. The screen must
 * remain a default export and must not be imported statically, or it would no longer be loaded
 * separately.
 */
const loadLogbookScreen = () => import('./LogbookScreen');

/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  const isOpen = useAppStore((state) => state.logbook.open);
  const LogbookScreen = useLoadedScreen(isOpen, loadLogbookScreen);
  const close = useAppStore((state) => state.closeLogbook);
  const client = useQueryClient();
  useEffect(() => {
    // Read while the code of the screen is loaded.
    if (isOpen) void client.prefetchQuery(flightRowsQuery);
  }, [isOpen, client]);
  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={close}
      feature="logbook"
      className="h-[min(50rem,100%-4rem)] w-[min(72rem,100%-2rem)]"
    >
      {LogbookScreen && <LogbookScreen />}
    </ScreenDialog>
  );
}
