/*
 * Links the commands of the menu to what the page does for them. Some go through `runAppAction`,
 * which links and opened files use as well; the others act on stores and helpers directly.
 */
import { closeOpenDialog, uncoverScreen } from '@app/root/closeOpenDialog';
import { stepZoom } from '@app/root/stepZoom';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { MenuCommand } from '@common/app/appMenu';
import { openPlanFile } from './planFiles';
import { runAppAction } from './runAppAction';

/** The back end carries out the other commands by itself. */
const COMMANDS: Partial<Record<MenuCommand, () => unknown>> = {
  openFlightPlan: openPlanFile,
  importSimbrief: () => runAppAction({ kind: 'simbrief' }),
  launchXPlane: () => runAppAction({ kind: 'launch' }),
  zoomIn: () => stepZoom(1),
  zoomOut: () => stepZoom(-1),
  zoomReset: () => stepZoom(0),
  toggleSidebar: () => {
    // Read when the command runs, so that it flips the present value.
    const { showSidebar, setShowSidebar } = useAppStore.getState();
    setShowSidebar(!showSidebar);
  },
  flightStripLock: () => useSettingsStore.getState().toggleFlightStripLock(),
  keyboardShortcuts: () => {
    useAppStore.getState().setShowShortcuts(true);
    return uncoverScreen('shortcuts');
  },
  // An open dialog takes the command first; the window is closed only when `closeOpenDialog`
  // answers with something falsy.
  closeWindow: () => closeOpenDialog() || appAPI.closeWindow(),
};

export function runMenuCommand(command: MenuCommand): void {
  // A command without an entry does nothing here, and nobody waits for those that return a
  // promise.
  COMMANDS[command]?.();
}
