/*
 * Shows one controller facility as a row that opens to its frequencies and a tune button. The
 * parent holds whether the row is open, while the row itself holds which frequency is chosen.
 * Choosing one changes what the tune button sends, and tuning closes the row through onOpenChange.
 * The altitude band in the detail line is worked out from the airspaces of the facility.
 */
import type { LabelKey } from '@app/locales/localeTable';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { useUnits } from '@app/units/useUnits';
import type { AtcController } from '@common/nav/atc';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatMhz } from './frequencyRows';
import { ListRow, LiveDot } from './ListRow';
import { RadioTuneButton } from './RadioTuneButton';

/**
 * Typed as a Record over the roles, so a new role doesn't compile until it has a label. Two roles
 * share the approach label.
 */
const ATC_ROLE_LABEL_KEYS: Record<AtcController['role'], LabelKey> = {
  del: 'airportInfo.atcRole.del',
  gnd: 'airportInfo.atcRole.gnd',
  twr: 'airportInfo.atcRole.twr',
  app: 'airportInfo.atcRole.app',
  tracon: 'airportInfo.atcRole.app',
  ctr: 'airportInfo.atcRole.ctr',
};

/** An airspace that reaches so high has no upper end. */
const ATC_UNLIMITED_FT = 60_000;

interface AtcFacilityRowProps {
  facility: AtcController;
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
}

/** A controller of the simulator's own, with all frequencies. */
export function AtcFacilityRow({ facility, isOpen, onOpenChange }: AtcFacilityRowProps) {
  const { t } = useTranslation();
  const { name, role, frequencies } = facility;
  // The choice is kept outside the part that opens, so it outlasts closing the row. The head goes
  // on showing the first frequency, whatever is chosen. The initial value is read once, on mount;
  // an empty list gives 0.
  const [chosen, setChosen] = useState(frequencies[0] ?? 0);
  const band = useAltitudeBand(facility);
  // With a single frequency there is nothing to choose, so both the count and the picker are left
  // out.
  const hasMore = frequencies.length > 1;
  return (
    <ListRow
      isOpen={isOpen}
      onOpenChange={onOpenChange}
      frequency={formatMhz(frequencies[0] ?? 0)}
      head={
        <>
          <LiveDot />
          <Badge variant="outline" className="h-4.5 min-w-9 justify-center px-1 text-2xs">
            {t(ATC_ROLE_LABEL_KEYS[role])}
          </Badge>
          <span className="truncate text-xs text-muted-foreground">{name}</span>
        </>
      }
      detail={
        (band || hasMore) && (
          <>
            <span>{band}</span>
            {hasMore && (
              <span className="ml-auto">
                {t('airportInfo.atcSectorFreqs', { count: frequencies.length })}
              </span>
            )}
          </>
        )
      }
    >
      {hasMore && (
        <div className="mb-1 flex max-h-24 flex-wrap gap-1 overflow-y-auto">
          {frequencies.map((frequency) => (
            <Button
              key={frequency}
              size="xs"
              variant="outline"
              aria-pressed={frequency === chosen}
              className="h-6 px-1.5 font-mono"
              onClick={() => setChosen(frequency)}
            >
              {formatMhz(frequency)}
            </Button>
          ))}
        </div>
      )}
      <RadioTuneButton frequency={formatMhz(chosen)} onTuned={() => onOpenChange(false)} />
    </ListRow>
  );
}

/** From the lowest to the highest of all its airspaces; null where they have no limits. */
function useAltitudeBand({ airspaces }: AtcController): string | null {
  const { t } = useTranslation();
  const units = useUnits();
  const lowest = Math.min(...airspaces.map(({ minAlt }) => minAlt));
  const highest = Math.max(...airspaces.map(({ maxAlt }) => maxAlt));
  // For an empty list the two lines above give Infinity and -Infinity, so the length has to be
  // checked before the limits are used.
  if (airspaces.length === 0 || (lowest <= 0 && highest >= ATC_UNLIMITED_FT)) return null;
  // Airspaces of 0 to 4,000 and 2,000 to 10,000 feet give one band from the surface to 10,000. One
  // from 5,000 to 60,000 starts at 5,000 and is unlimited above. Gaps between airspaces don't
  // show.
  const from = lowest > 0 ? units.altitude(lowest) : t('airportInfo.atcSurface');
  const to = highest < ATC_UNLIMITED_FT ? units.altitude(highest) : t('airportInfo.atcUnlimited');
  return `${from} – ${to}`;
}
