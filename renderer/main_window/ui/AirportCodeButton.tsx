/*
 * Shows an airport code as a button that asks the store to select that airport, or as plain dashes
 * when there is no code.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';

interface AirportCodeButtonProps {
  icao: string | null | undefined;
  className?: string;
  /** Called once the airport has been asked for. */
  onOpen?: () => void;
}

/** An airport's code, which opens that airport. */
export function AirportCodeButton({ icao, className, onOpen }: AirportCodeButtonProps) {
  const { t } = useTranslation();
  const requestSelectAirport = useAppStore((state) => state.requestSelectAirport);
  // An empty string counts as no code too. The dashes are a span, so they cannot be pressed or
  // reached with Tab.
  if (!icao) return <span className={cn('identifier', className)}>----</span>;
  return (
    <button
      type="button"
      className={cn(
        'identifier rounded-sm underline-offset-4 hover:text-primary hover:underline',
        className,
      )}
      aria-label={t('simbriefDialog.header.goToAirportLayoutAria', { icao })}
      onClick={() => {
        // The request is made before onOpen runs, so a caller can use onOpen to close the dialog
        // the button stands in.
        requestSelectAirport(icao);
        onOpen?.();
      }}
    >
      {icao}
    </button>
  );
}
