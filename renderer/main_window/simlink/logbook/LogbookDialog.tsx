import { useUpcomingNotice } from '@app/screen/useUpcomingNotice';
import { useAppStore } from '@app/stores/useAppStore';

/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  const isOpen = useAppStore((state) => state.logbook.open);
  const close = useAppStore((state) => state.closeLogbook);
  useUpcomingNotice(isOpen, close);
  return null;
}
