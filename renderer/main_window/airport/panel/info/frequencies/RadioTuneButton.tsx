/*
 * Shows a grid of buttons, COM1 and COM2 for the active and the standby slot, that send one
 * frequency to the simulator. A click runs tuneTo, which goes through the useTuneRadio mutation
 * and ends either in a success toast and onTuned, or in an error toast. The query of the
 * simulator's status chooses between the grid, disabled while the first answer is awaited, and a
 * line that says it is offline.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useXPlaneApiStatus } from '@app/queries/useXPlaneApiStatus';
import { Button } from '@app/ui/Button';
import { showErrorToast } from '@app/ui/showErrorToast';
import { errorText } from '@common/text/errors';
import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { type ComRadio, useTuneRadio } from './useTuneRadio';

const COM_RADIOS: ComRadio[] = ['COM1', 'COM2'];
/**
 * Each entry is one row of the grid. With as const the slots and translation keys stay literal
 * types, so a mistyped one fails to compile.
 */
const TUNE_SLOTS = [
  {
    slot: 'active',
    labelKey: 'airportInfo.tune.active',
    doneKey: 'airportInfo.tune.toast.activeSet',
  },
  {
    slot: 'standby',
    labelKey: 'airportInfo.tune.standby',
    doneKey: 'airportInfo.tune.toast.standbySet',
  },
] as const;

interface RadioTuneButtonProps {
  /** In MHz. */
  frequency: string;
  /**
   * Called only after a successful answer; after a failure the parent hears nothing.
   */
  onTuned: () => void;
}

/** Tunes the simulator's radios, while it runs. */
export function RadioTuneButton({ frequency, onTuned }: RadioTuneButtonProps) {
  const { t } = useTranslation();
  const { data: isRunning, isPending: isAsking } = useXPlaneApiStatus();
  const tune = useTuneRadio();
  // Stands after the hooks, because React needs them called in the same order on every render.
  if (!frequency) return null;

  const tuneTo = async (radio: ComRadio, { slot, doneKey }: (typeof TUNE_SLOTS)[number]) => {
    // A rejected call is given the shape of a refused one, so both end in the one error toast
    // below. The click handler drops the promise with void, so nothing further out would catch it.
    const answer = await tune
      .mutateAsync({ radio, slot, frequency })
      .catch((error: unknown) => ({ success: false as const, error: errorText(error) }));
    if (answer.success) {
      toast.success(t(doneKey, { radio, freq: frequency }));
      trackEvent('frequency_tuned', {});
      onTuned();
      return;
    }
    showErrorToast(
      'radio_tune',
      { action: 'tune_radio', cause: 'request_failed' },
      t('airportInfo.tune.toast.failed', { radio }),
      { description: answer.error },
    );
  };

  // Both take the same room, so that the list stays when the simulator starts or ends.
  return (
    <div className="flex h-15 items-center justify-center">
      {isRunning || isAsking ? (
        <div className="grid w-full grid-cols-[auto_1fr_1fr] items-center gap-x-1.5 gap-y-1">
          {TUNE_SLOTS.map((slot) => (
            <Fragment key={slot.slot}>
              <span className="section-heading">{t(slot.labelKey)}</span>
              {COM_RADIOS.map((radio) => (
                <Button
                  key={radio}
                  size="xs"
                  variant="outline"
                  className="h-6.5 font-mono font-bold"
                  disabled={isAsking || tune.isPending}
                  onClick={() => void tuneTo(radio, slot)}
                >
                  {radio}
                </Button>
              ))}
            </Fragment>
          ))}
        </div>
      ) : (
        <span className="section-heading">{t('airportInfo.tune.simOffline')}</span>
      )}
    </div>
  );
}
