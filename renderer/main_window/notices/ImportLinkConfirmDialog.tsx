/*
 * Shows the host and the full address of a requested download, and hands the pilot's answer back
 * to the app store. The request in the store alone decides whether the dialog is there, so the
 * component keeps no open state of its own. The download button resolves it with true, and a
 * dialog that asks to be closed with false.
 */
import { useAppStore } from '@app/stores/useAppStore';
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

/** Asks before a flight plan that a link names is downloaded. */
export function ImportLinkConfirmDialog() {
  const { t } = useTranslation();
  const request = useAppStore((state) => state.pendingConfirmation);
  const resolve = useAppStore((state) => state.resolveConfirmation);
  // Nothing is mounted without a request, which is why the dialog below can be open whenever it is
  // rendered.
  if (!request) return null;
  return (
    <AlertDialog open onOpenChange={() => resolve(false)}>
      <AlertDialogContent>
        <AlertDialogHeader>
          <AlertDialogTitle>{t('appActions.importConfirm.title')}</AlertDialogTitle>
          <AlertDialogDescription>
            {t('appActions.importConfirm.description', { host: request.host })}
          </AlertDialogDescription>
        </AlertDialogHeader>
        <p className="identifier truncate rounded-md border bg-card px-3 py-2 text-xs">
          {request.url}
        </p>
        <AlertDialogFooter>
          <AlertDialogCancel>{t('appActions.importConfirm.cancel')}</AlertDialogCancel>
          <AlertDialogAction onClick={() => resolve(true)}>
            {t('appActions.importConfirm.download')}
          </AlertDialogAction>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  );
}
