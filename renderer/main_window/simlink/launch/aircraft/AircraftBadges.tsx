/*
 * Shows an aircraft's type code and X-Plane version as small badges, leaving out whichever is
 * missing.
 */
import { Badge } from '@app/ui/Badge';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { useTranslation } from 'react-i18next';

/** The type, and the X-Plane that saved the aircraft's file. */
export function AircraftBadges({ aircraft }: { aircraft: ScannedAircraft }) {
  const { t } = useTranslation();
  // An empty `icao` gives no badge; the version is compared with null, so any other value is
  // shown.
  const { icao, xplaneVersion: version } = aircraft;
  return (
    <>
      {icao && (
        <Badge variant="secondary" className="identifier">
          {icao}
        </Badge>
      )}
      {version !== null && (
        <Badge
          variant="outline"
          className="text-muted-foreground"
          title={t('launcher.xplaneVersionTitle', { version })}
        >
          {t('launcher.xplaneVersion', { version })}
        </Badge>
      )}
    </>
  );
}
