import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useAppStore } from '@app/stores/useAppStore';

/** Prepares the next flight, and starts it. */
export function LaunchDialog() {
  const isOpen = useAppStore((state) => state.showLaunchDialog);
  const setOpen = useAppStore((state) => state.setShowLaunchDialog);
  useUpcomingNotice(isOpen, () => setOpen(false));
  return null;
}
