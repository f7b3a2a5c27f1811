/*
 * Shows the figures of a single profile row, headed by its name and by badges for the climb,
 * descent or step that falls there. Heights and distances are put into the user's units first, and
 * a figure without a value drops out of the list, label and all.
 */
import { Badge } from '@app/ui/Badge';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';
import type { ProfileRow } from '../profileRows';
import { formatFlightLevel } from '../verticalProfile';

/** What is known of one place along the route. */
export function ProfileTooltip({ row }: { row: ProfileRow }) {
  const { t } = useTranslation();
  const units = useUnits();
  // Only null counts as unknown, so a height of 0 ft is still formatted and shown.
  const altitude = (ft: number | null) => (ft === null ? undefined : units.altitude(ft));
  // The order here is the order on screen. `wind` and `oat` are already text and exist only on the
  // rows of a briefing, so elsewhere their lines vanish.
  const figures: [label: string, value: string | undefined][] = [
    [t('profile.altitude'), altitude(row.altitude)],
    [t('profile.distance'), units.distance(row.distance)],
    [t('profile.terrain'), altitude(row.groundHeight)],
    [t('profile.legSafe'), altitude(row.legSafe)],
    [t('profile.wind'), row.wind],
    [t('flightStrip.oat'), row.oat],
  ];

  // A row that comes from a terrain sample has no `ident`, so its distance serves as the heading.
  return (
    <div className="w-max rounded-md border bg-popover px-2 py-1.5 text-2xs leading-4 text-popover-foreground shadow-md">
      <div className="flex items-center gap-1">
        <span className="identifier text-xs font-semibold">
          {row.ident ?? units.distance(row.distance)}
        </span>
        {row.isTopOfClimb && <MarkBadge variant="success">{t('profile.toc')}</MarkBadge>}
        {row.isTopOfDescent && <MarkBadge variant="warning">{t('profile.tod')}</MarkBadge>}
        {row.stepClimb && (
          <MarkBadge variant="info">
            {t(row.stepClimb.descent ? 'profile.stepDescent' : 'profile.stepClimb')}{' '}
            {formatFlightLevel(row.stepClimb.altitudeFt)}
          </MarkBadge>
        )}
      </div>
      <dl className="grid grid-cols-[auto_auto] gap-x-3">
        {figures.map(
          ([label, value]) =>
            value && (
              <div key={label} className="contents">
                <dt className="text-muted-foreground">{label}</dt>
                <dd className="text-right font-medium">{value}</dd>
              </div>
            ),
        )}
      </dl>
    </div>
  );
}

/**
 * `className` comes after the spread, so one passed by a caller would be replaced.
 */
const MarkBadge = (props: Parameters<typeof Badge>[0]) => (
  <Badge {...props} className="h-4 px-1 text-2xs" />
);
