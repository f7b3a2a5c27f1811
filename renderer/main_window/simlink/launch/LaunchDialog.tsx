import { useAppStore } from '@app/stores/useAppStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { useLoadedScreen } from '@app/ui/useLoadedScreen';
import { focusAircraftSearch } from './aircraft/aircraftSearch';

const loadLaunchScreen = () => import('./LaunchScreen');

/** Prepares the next flight, and starts it. */
export function LaunchDialog() {
  const isOpen = useAppStore((state) => state.showLaunchDialog);
  const LaunchScreen = useLoadedScreen(isOpen, loadLaunchScreen);
  const { setShowLaunchDialog, clearPendingLaunch } = useAppStore.getState();
  const close = () => {
    setShowLaunchDialog(false);
    // Else a launch that still waits for the aircraft would begin as the pilot next opens the dialog.
    clearPendingLaunch();
  };
  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={close}
      feature="launch"
      className="h-[min(56rem,100%-4rem)] w-[min(90rem,100%-2rem)]"
      // Until the search box is there, the dialog itself has the focus: what lies below must not get keys.
      onOpenAutoFocus={(event) => {
        event.preventDefault();
        if (event.currentTarget instanceof HTMLElement) event.currentTarget.focus();
        if (!appAPI.isRemoteClient) focusAircraftSearch();
      }}
    >
      {LaunchScreen && <LaunchScreen />}
    </ScreenDialog>
  );
}
