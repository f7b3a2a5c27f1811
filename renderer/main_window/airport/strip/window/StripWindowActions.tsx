import { cn } from '@app/ui/cn';
import { Lock, LockOpen, type LucideIcon, Map as MapIcon, Settings2, X } from 'lucide-react';
import type { MouseEvent, Ref } from 'react';
import { useTranslation } from 'react-i18next';

interface StripWindowActionsProps {
  /** A locked strip takes the mouse nowhere else. */
  gripRef: Ref<HTMLDivElement>;
  side: 'leading' | 'trailing';
  isLocked: boolean;
  isMapShown: boolean;
  /** The map is the one for the flight. */
  isFlightMap: boolean;
  onToggleMap: () => void;
  areSettingsOpen: boolean;
  onToggleSettings: () => void;
}

/** What the pilot does with the strip's window. It stands at both ends, so that one is at hand. */
export function StripWindowActions({
  gripRef,
  side,
  isLocked,
  isMapShown,
  isFlightMap,
  onToggleMap,
  areSettingsOpen,
  onToggleSettings,
}: StripWindowActionsProps) {
  const { t } = useTranslation();
  // The second click of a double click would undo the first.
  const toggleLock = ({ detail }: MouseEvent) => {
    if (detail <= 1) appAPI.toggleFlightStripLock();
  };
  return (
    <div
      ref={gripRef}
      // The same buttons on the outside at both ends.
      className={cn('grid grid-cols-2 gap-0.5', side === 'trailing' && '[direction:rtl]')}
    >
      <StripButton icon={X} label={t('common.close')} onClick={() => void appAPI.closeWindow()} />
      <StripButton
        icon={Settings2}
        label={t('flightStrip.settings')}
        isPressed={areSettingsOpen}
        onClick={onToggleSettings}
      />
      <StripButton
        icon={isLocked ? Lock : LockOpen}
        label={t(isLocked ? 'flightStrip.unlock' : 'flightStrip.lock')}
        isPressed={isLocked}
        onClick={toggleLock}
      />
      <StripButton
        icon={MapIcon}
        label={t(isFlightMap ? 'settings.flightStrip.flightMap' : 'flightStrip.taxiMap')}
        isPressed={isMapShown}
        onClick={onToggleMap}
      />
    </div>
  );
}

interface StripButtonProps {
  icon: LucideIcon;
  label: string;
  isPressed?: boolean;
  onClick: (event: MouseEvent) => void;
}

/** Its name shows outside the window, in which there is no room for it. */
function StripButton({ icon: Icon, label, isPressed, onClick }: StripButtonProps) {
  return (
    <button
      type="button"
      aria-label={label}
      aria-pressed={isPressed}
      title={label}
      className="flex size-6 items-center justify-center rounded-sm text-muted-foreground transition-colors duration-100 hover:bg-accent hover:text-accent-foreground aria-pressed:bg-primary/15 aria-pressed:text-primary"
      onClick={onClick}
    >
      <Icon className="size-3.5" />
    </button>
  );
}
