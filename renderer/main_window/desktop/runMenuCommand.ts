import { closeOpenDialog } from '@app/root/closeOpenDialog';
import { stepZoom } from '@app/root/stepZoom';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { MenuCommand } from '@common/app/appMenu';
import { openPlanFile } from './planFiles';

/** The back end carries out the other commands by itself. */
const COMMANDS: Partial<Record<MenuCommand, () => unknown>> = {
  openFlightPlan: openPlanFile,
  importSimbrief: () => useFlightPlanStore.getState().openSimbriefDialog({ autoFetch: true }),
  launchXPlane: () => useAppStore.getState().setShowLaunchDialog(true),
  zoomIn: () => stepZoom(1),
  zoomOut: () => stepZoom(-1),
  zoomReset: () => stepZoom(0),
  toggleSidebar: () => {
    const { showSidebar, setShowSidebar } = useAppStore.getState();
    setShowSidebar(!showSidebar);
  },
  flightStripLock: () => useSettingsStore.getState().toggleFlightStripLock(),
  keyboardShortcuts: () => useAppStore.getState().setShowShortcuts(true),
  closeWindow: () => closeOpenDialog() || appAPI.closeWindow(),
};

export function runMenuCommand(command: MenuCommand): void {
  COMMANDS[command]?.();
}
