import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { useTranslation } from 'react-i18next';

interface UpcomingScreenProps {
  title: string;
  open: boolean;
  onClose: () => void;
}

/** Tells the pilot that a screen is still to come. The map stays in use beside it. */
export function UpcomingScreen({ title, open, onClose }: UpcomingScreenProps) {
  const { t } = useTranslation();
  return (
    <Dialog modal={false} open={open} onOpenChange={onClose}>
      {/* The menu that opened it takes the focus back as it closes. */}
      <DialogContent className="max-w-md" onFocusOutside={(event) => event.preventDefault()}>
        <DialogHeader>
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{t('common.upcomingScreen')}</DialogDescription>
        </DialogHeader>
      </DialogContent>
    </Dialog>
  );
}
