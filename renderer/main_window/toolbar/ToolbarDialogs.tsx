/*
 * Keeps two dialogs mounted and lets a flag in a store decide whether each is open, so that a
 * button opens one by changing its store, with no link to the dialog itself. Each dialog closes
 * through the action of the store that holds its flag.
 */
import { AddonManagerDialog } from '@app/addons/AddonManagerDialog';
import { SimbriefDialog } from '@app/planner/SimbriefDialog';
import { useFlightPlanStore } from '@app/planner/useFlightPlanStore';
import { useAppStore } from '@app/stores/useAppStore';

/** The dialogs that the toolbar's buttons open. */
export function ToolbarDialogs() {
  const simbriefDialogOpen = useFlightPlanStore((state) => state.simbriefDialogOpen);
  const closeSimbriefDialog = useFlightPlanStore((state) => state.closeSimbriefDialog);
  const showAddonManager = useAppStore((state) => state.showAddonManager);
  const closeAddonManager = useAppStore((state) => state.closeAddonManager);
  return (
    <>
      <SimbriefDialog open={simbriefDialogOpen} onClose={closeSimbriefDialog} />
      <AddonManagerDialog open={showAddonManager} onClose={closeAddonManager} />
    </>
  );
}
