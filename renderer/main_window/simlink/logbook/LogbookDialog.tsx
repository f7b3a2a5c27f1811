import { UpcomingScreen } from '@app/screen/UpcomingScreen';
import { useAppStore } from '@app/stores/useAppStore';
import { useTranslation } from 'react-i18next';

/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  const { t } = useTranslation();
  const isOpen = useAppStore((state) => state.logbook.open);
  const closeLogbook = useAppStore((state) => state.closeLogbook);
  return <UpcomingScreen title={t('logbook.title')} open={isOpen} onClose={closeLogbook} />;
}
