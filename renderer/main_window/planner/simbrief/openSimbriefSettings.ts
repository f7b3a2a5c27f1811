import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';

/** Leaves the briefing for the settings of the account and of the export targets. */
export function openSimbriefSettings(): void {
  useFlightPlanStore.getState().closeSimbriefDialog();
  useAppStore.getState().openSettings('simbrief');
}
