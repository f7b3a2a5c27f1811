import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useAppStore } from '@app/stores/useAppStore';

/** Every preference, a tab for each subject. */
export function SettingsDialog() {
  const isOpen = useAppStore((state) => state.showSettings);
  const setOpen = useAppStore((state) => state.setShowSettings);
  useUpcomingNotice(isOpen, () => setOpen(false));
  return null;
}
