import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useAppStore } from '@app/stores/useAppStore';

/** The add-on manager. */
export function AddonManagerDialog() {
  const isOpen = useAppStore((state) => state.showAddonManager);
  const close = useAppStore((state) => state.closeAddonManager);
  useUpcomingNotice(isOpen, close);
  return null;
}
