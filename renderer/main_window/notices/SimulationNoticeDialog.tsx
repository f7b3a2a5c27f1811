/*
 * Shows the simulation notice and has its acceptance stored. The button first calls the app and
 * then writes the result into the query cache, from which FirstRunNotices chooses its dialog, so
 * the question about usage data takes this one's place. Closing it in another way changes only the
 * local open state.
 */
import { useAppVersion } from '@app/queries/useAppFacts';
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogTitle,
} from '@app/ui/AlertDialog';
import { AppLogo } from '@app/ui/AppLogo';
import { Button } from '@app/ui/Button';
import { Separator } from '@app/ui/Separator';
import { Unbroken } from '@app/ui/Unbroken';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { simulationNoticeQuery } from './simulationNoticeQuery';

/** Reminds the pilot that all of this is a simulation. Closed unanswered, it returns next time. */
export function SimulationNoticeDialog() {
  const { t } = useTranslation();
  const queries = useQueryClient();
  const { data: version } = useAppVersion();
  // Kept apart from the cached notice: after Escape the cache still says that it should show, so
  // the question about usage data doesn't follow.
  const [isOpen, setIsOpen] = useState(true);

  const acknowledge = async () => {
    // Awaited before the cache is changed, so if the call fails the dialog stays open and the
    // notice counts as unanswered.
    await appAPI.acknowledgeSimulationNotice();
    // Changes the cached answer without another request; FirstRunNotices reads the same key and
    // renders anew.
    queries.setQueryData(simulationNoticeQuery.queryKey, { shouldShow: false });
  };

  return (
    <AlertDialog open={isOpen} onOpenChange={setIsOpen}>
      <AlertDialogContent className="max-w-96 justify-items-center text-center">
        <AppLogo size="md" />
        <div className="flex flex-col gap-2">
          <AlertDialogTitle>{t('simulationNotice.title')}</AlertDialogTitle>
          <AlertDialogDescription className="text-pretty">
            {t('simulationNotice.body')}
          </AlertDialogDescription>
        </div>
        <Separator />
        <p className="text-xs text-pretty text-muted-foreground">
          <Unbroken text={t('settings.about.independenceNotice')} />
        </p>
        <Button className="w-full" onClick={acknowledge} autoFocus>
          {t('simulationNotice.accept')}
        </Button>
        {version && (
          <p className="-my-1 text-2xs text-muted-foreground">
            {t('simulationNotice.version', { version })}
          </p>
        )}
      </AlertDialogContent>
    </AlertDialog>
  );
}
