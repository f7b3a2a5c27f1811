import { UpcomingScreen } from '@app/screen/UpcomingScreen';
import { useTranslation } from 'react-i18next';

interface AddonManagerDialogProps {
  open: boolean;
  onClose: () => void;
}

/** The add-on manager. */
export function AddonManagerDialog(props: AddonManagerDialogProps) {
  const { t } = useTranslation();
  return <UpcomingScreen title={t('toolbar.addons')} {...props} />;
}
