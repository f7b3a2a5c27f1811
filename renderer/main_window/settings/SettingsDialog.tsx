import { useAppStore } from '@app/stores/useAppStore';
import { useUpcomingNotice } from '@app/ui/useUpcomingNotice';

/** Every preference, a tab for each subject. */
export function SettingsDialog() {
  const isOpen = useAppStore((state) => state.showSettings);
  const setOpen = useAppStore((state) => state.setShowSettings);
  useUpcomingNotice(isOpen, () => setOpen(false));
  return null;
}
