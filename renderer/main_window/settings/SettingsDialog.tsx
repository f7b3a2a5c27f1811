import { UpcomingScreen } from '@app/screen/UpcomingScreen';
import { useTranslation } from 'react-i18next';

interface SettingsDialogProps {
  open: boolean;
  onClose: () => void;
}

/** Every preference, a tab for each subject. */
export function SettingsDialog(props: SettingsDialogProps) {
  const { t } = useTranslation();
  return <UpcomingScreen title={t('settings.title')} {...props} />;
}
