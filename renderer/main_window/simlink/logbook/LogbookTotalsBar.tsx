/*
 * Sums up a list of flights in one row of labelled figures. The rows come in as a prop,
 * logbookTotals reduces them, and what it gives is formatted on the way out: counts are grouped,
 * times shortened, and distance and vertical speed go through useUnits.
 */
import { LabelValue } from '@app/ui/LabelValue';
import { formatGrouped } from '@app/units/formatNumber';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import type { FlightRow } from '@common/sim/flights';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { logbookTotals } from './logbookTotals';

export function LogbookTotalsBar({ flights }: { flights: readonly FlightRow[] }) {
  const { t } = useTranslation();
  const units = useUnits();
  // Worked out again when the array itself is another one, so a list changed in place would keep
  // its old totals.
  const totals = useMemo(() => logbookTotals(flights), [flights]);
  // Without a rated landing there is no rate. A dash says so, where a 0 would read as a very soft
  // touchdown.
  const rate = (fpm: number | null) => (fpm === null ? '—' : units.verticalSpeed(fpm));
  return (
    <div className="grid shrink-0 grid-cols-[repeat(auto-fit,minmax(5rem,1fr))] gap-3 border-b bg-card/50 px-4 py-2">
      <LabelValue label={t('logbook.totals.flights')} value={formatGrouped(totals.flights)} />
      <LabelValue label={t('logbook.blockTime')} value={formatDurationShort(totals.blockTimeSec)} />
      <LabelValue label={t('logbook.airTime')} value={formatDurationShort(totals.airTimeSec)} />
      <LabelValue label={t('logbook.distance')} value={units.distance(totals.distanceNm, 0)} />
      <LabelValue label={t('logbook.landings')} value={formatGrouped(totals.landings)} />
      <LabelValue
        label={t('logbook.totals.avgTouchdown')}
        value={rate(totals.averageTouchdownFpm)}
      />
      <LabelValue label={t('logbook.totals.bestTouchdown')} value={rate(totals.bestTouchdownFpm)} />
    </div>
  );
}
