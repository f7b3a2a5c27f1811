/*
 * Asks before a scenery folder is deleted. The parent holds the state: `folderName` opens the
 * dialog and fills its text, and the dialog only reports back. Confirming doesn't close it; it
 * stays open until the parent sets `folderName` to null.
 */
import {
  AlertDialog,
  AlertDialogCancel,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@app/ui/AlertDialog';
import { Button } from '@app/ui/Button';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Spinner } from '@app/ui/Spinner';
import { useTranslation } from 'react-i18next';

interface DeleteSceneryDialogProps {
  /** Null while nothing is to be deleted. */
  folderName: string | null;
  /**
   * While true, both buttons are disabled and other attempts to close, such as the Escape key,
   * don't reach `onCancel`, so the dialog remains for the length of the deletion.
   */
  isDeleting: boolean;
  onCancel: () => void;
  /**
   * Gets the name the dialog was showing; the content is rendered only for a name that isn't null.
   */
  onConfirm: (folderName: string) => void;
}

export function DeleteSceneryDialog({
  folderName,
  isDeleting,
  onCancel,
  onConfirm,
}: DeleteSceneryDialogProps) {
  const { t } = useTranslation();
  return (
    <AlertDialog
      open={folderName !== null}
      onOpenChange={(open) => !open && !isDeleting && onCancel()}
    >
      {folderName !== null && (
        <AlertDialogContent className="max-w-md">
          <AlertDialogHeader>
            <AlertDialogTitle>{t('addonManager.scenery.deleteTitle')}</AlertDialogTitle>
            <AlertDialogDescription className="break-words">
              {t('addonManager.scenery.deleteDescription', { name: folderName })}
            </AlertDialogDescription>
          </AlertDialogHeader>
          <AlertDialogFooter>
            <AlertDialogCancel disabled={isDeleting}>{t('common.cancel')}</AlertDialogCancel>
            <Button
              variant="destructive"
              size="sm"
              disabled={isDeleting}
              onClick={onFirstClick(() => onConfirm(folderName))}
            >
              {isDeleting && <Spinner className="size-3.5" />}
              {t('addonManager.scenery.deleteConfirm')}
            </Button>
          </AlertDialogFooter>
        </AlertDialogContent>
      )}
    </AlertDialog>
  );
}
