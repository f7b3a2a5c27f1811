/*
 * Turns faults in saving the logbook into one lasting toast. Faults come in two ways, as events
 * and as the answer to a question asked on mounting, and both end in the same function. A null
 * event takes the toast away and reports success.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { LogbookFault } from '@common/sim/flights';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/**
 * Shared by showing and dismissing: a later fault takes the place of the earlier toast, and the
 * end of the fault finds it.
 */
const TOAST_ID = 'logbook-fault';

/** Tells the pilot that flights are not being saved, and once they are again. */
export function useLogbookFault(): void {
  const { t } = useTranslation();

  // An effect event, so that the subscription made once on mounting still uses the current
  // language.
  const tell = useEffectEvent((fault: LogbookFault | null) => {
    if (!fault) {
      toast.dismiss(TOAST_ID);
      toast.success(t('logbook.recordingFault.over'));
      return;
    }
    const { code, folder } = fault;
    showErrorToast(
      'logbook',
      { action: 'save_logbook_entry', cause: code },
      t(`logbook.recordingFault.${code}.title`),
      {
        id: TOAST_ID,
        description: t(`logbook.recordingFault.${code}.hint`, { folder }),
        duration: Number.POSITIVE_INFINITY,
        closeButton: true,
      },
    );
  });

  // Subscribes before it asks, so a fault that begins in between is not missed. If both report it,
  // the shared id keeps it to one toast.
  useEffect(() => {
    const unsubscribe = flightsAPI.onFault((fault) => tell(fault));
    // It may have begun before this page did.
    flightsAPI
      .fault()
      .then((fault) => fault && tell(fault))
      .catch((error: unknown) => rendererLogger.flight.warn('Logbook fault not known', error));
    return unsubscribe;
  }, []);
}
