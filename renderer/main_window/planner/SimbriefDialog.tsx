/*
 * Draws nothing itself: it passes the dialog's open flag and close action on to the
 * upcoming-notice hook.
 */
import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useFlightPlanStore } from './useFlightPlanStore';

/** The SimBrief briefing. */
export function SimbriefDialog() {
  const isOpen = useFlightPlanStore((state) => state.simbriefDialogOpen);
  const close = useFlightPlanStore((state) => state.closeSimbriefDialog);
  useUpcomingNotice(isOpen, close);
  return null;
}
