/*
 * Asks for confirmation before something is deleted, with title and hint supplied by the caller.
 * The caller also owns the open state: the dialog reports a wish to close through onClose and the
 * decision to delete through onConfirm.
 */
import {
  AlertDialog,
  AlertDialogAction,
  AlertDialogCancel,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@app/ui/AlertDialog';
import { useTranslation } from 'react-i18next';

interface ConfirmDeletionProps {
  isOpen: boolean;
  title: string;
  hint: string;
  onClose: () => void;
  onConfirm: () => void;
}

export function ConfirmDeletion({ isOpen, title, hint, onClose, onConfirm }: ConfirmDeletionProps) {
  const { t } = useTranslation();
  // Only a change to closed is passed on, because opening is up to isOpen.
  return (
    <AlertDialog open={isOpen} onOpenChange={(open) => !open && onClose()}>
      <AlertDialogContent className="max-w-md">
        <AlertDialogHeader>
          <AlertDialogTitle>{title}</AlertDialogTitle>
          <AlertDialogDescription>{hint}</AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter>
          <AlertDialogCancel>{t('common.cancel')}</AlertDialogCancel>
          <AlertDialogAction variant="destructive" onClick={onConfirm}>
            {t('common.delete')}
          </AlertDialogAction>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  );
}
