/*
 * Ties the settings and the launch dialog to the app store, which holds whether each is open. Both
 * stay mounted and follow their `open` value; closing one writes false back to the store, which
 * redraws this component. LogbookDialog is given nothing.
 */
import { SettingsDialog } from '@app/settings/SettingsDialog';
import { LaunchDialog } from '@app/simlink/launch/LaunchDialog';
import { LogbookDialog } from '@app/simlink/logbook/LogbookDialog';
import { useAppStore } from '@app/stores/useAppStore';

/** The settings, the flight set-up and the logbook, each while it is open. */
export function AppDialogs() {
  // Each value is selected alone, so other changes in the store do not redraw the dialogs from
  // here.
  const showSettings = useAppStore((state) => state.showSettings);
  const setShowSettings = useAppStore((state) => state.setShowSettings);
  const showLaunchDialog = useAppStore((state) => state.showLaunchDialog);
  const setShowLaunchDialog = useAppStore((state) => state.setShowLaunchDialog);
  const startPosition = useAppStore((state) => state.startPosition);
  return (
    <>
      <SettingsDialog open={showSettings} onClose={() => setShowSettings(false)} />
      <LaunchDialog
        open={showLaunchDialog}
        onClose={() => setShowLaunchDialog(false)}
        startPosition={startPosition}
      />
      <LogbookDialog />
    </>
  );
}
