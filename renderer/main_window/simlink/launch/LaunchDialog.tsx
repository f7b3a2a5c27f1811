import type { StartPosition } from '@app/airport/startPosition';
import { UpcomingScreen } from '@app/screen/UpcomingScreen';
import { useTranslation } from 'react-i18next';

interface LaunchDialogProps {
  open: boolean;
  onClose: () => void;
  startPosition: StartPosition | null;
}

/** Prepares the next flight, and starts it. */
export function LaunchDialog({ open, onClose }: LaunchDialogProps) {
  const { t } = useTranslation();
  return <UpcomingScreen title={t('launcher.title')} open={open} onClose={onClose} />;
}
