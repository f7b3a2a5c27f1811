import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/** For a screen that is still to come: says so when a menu, a key or a link opens it. */
export function useUpcomingNotice(isOpen: boolean, close: () => void): void {
  const { t } = useTranslation();
  const tell = useEffectEvent(() => {
    close();
    toast.info(t('common.upcomingScreen'));
  });
  useEffect(() => {
    if (isOpen) tell();
  }, [isOpen]);
}
