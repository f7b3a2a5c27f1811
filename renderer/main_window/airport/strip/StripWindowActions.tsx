import { useFlightStripWindowOptions } from '@app/queries/useFlightStripWindow';
import { IconButton } from '@app/ui/IconButton';
import { Lock, LockOpen, X } from 'lucide-react';
import type { MouseEvent, Ref } from 'react';
import { useTranslation } from 'react-i18next';

interface StripWindowActionsProps {
  /** A locked strip takes the mouse nowhere else. */
  gripRef: Ref<HTMLDivElement>;
}

/** What the pilot does with the strip's window. */
export function StripWindowActions({ gripRef }: StripWindowActionsProps) {
  const { t } = useTranslation();
  const { locked } = useFlightStripWindowOptions();
  // The second click of a double click would undo the first.
  const toggleLock = ({ detail }: MouseEvent) => {
    if (detail <= 1) appAPI.toggleFlightStripLock();
  };
  return (
    <div ref={gripRef} className="flex">
      <IconButton
        size="icon-xs"
        tooltipSide="left"
        label={t(locked ? 'flightStrip.unlock' : 'flightStrip.lock')}
        aria-pressed={locked}
        onClick={toggleLock}
      >
        {locked ? <Lock /> : <LockOpen />}
      </IconButton>
      <IconButton
        size="icon-xs"
        tooltipSide="left"
        label={t('common.close')}
        onClick={() => void appAPI.closeWindow()}
      >
        <X />
      </IconButton>
    </div>
  );
}
