/*
 * Draws the row of swatches and names under a chart, followed by the route's total distance in the
 * user's units. The lines split into two groups: the first shows whenever the legend does, while
 * the second gives way first when space is short. Each entry carries its own flag, so a line
 * without data leaves no name behind.
 */
import { cn } from '@app/ui/cn';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';

interface ProfileLegendProps {
  totalNm: number;
  hasTerrain: boolean;
  hasLegSafe: boolean;
  hasSafeAltitude: boolean;
  hasSteps: boolean;
  compact: boolean;
}

/** What the lines of the chart are. */
export function ProfileLegend({
  totalNm,
  hasTerrain,
  hasLegSafe,
  hasSafeAltitude,
  hasSteps,
  compact,
}: ProfileLegendProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const lines = [
    { label: t('profile.flightPath'), swatch: 'border-primary border-t-2', shown: true },
    { label: t('profile.terrain'), swatch: 'border-muted-foreground', shown: hasTerrain },
    { label: t('profile.legSafe'), swatch: 'border-warning border-dashed', shown: hasLegSafe },
  ];
  /** They have their names in the chart too, so they give way where there is little room. */
  const namedLines = [
    { label: t('profile.safeAltitude'), swatch: 'border-destructive', shown: hasSafeAltitude },
    { label: t('profile.toc'), swatch: 'border-success border-t-2 border-dashed', shown: true },
    { label: t('profile.tod'), swatch: 'border-warning border-t-2 border-dashed', shown: true },
    { label: t('profile.stepClimb'), swatch: 'border-info border-dashed', shown: hasSteps },
  ];
  // The `contents` span takes no box of its own, so the named entries sit in the same flex row,
  // with the same gaps, as the others, yet one class can hide them together.
  return (
    <div
      className={cn(
        'shrink-0 flex-wrap items-center justify-center overflow-hidden text-2xs text-muted-foreground',
        compact ? 'hidden h-4 gap-x-3 @xs:flex' : 'flex gap-x-4 pt-1',
      )}
    >
      {lines.map((line) => line.shown && <LegendEntry key={line.label} {...line} />)}
      <span className={cn('contents', compact && 'hidden @2xl:contents')}>
        {namedLines.map((line) => line.shown && <LegendEntry key={line.label} {...line} />)}
      </span>
      <span>
        {t('profile.total')}{' '}
        <span className="font-medium text-foreground">{units.distance(totalNm)}</span>
      </span>
    </div>
  );
}

/**
 * The `swatch` classes give the sample its colour and, where wanted, dashes or a thicker top
 * border.
 */
const LegendEntry = ({ label, swatch }: { label: string; swatch: string }) => (
  <span className="flex items-center gap-1.5">
    <span aria-hidden className={cn('w-4 border-t', swatch)} />
    {label}
  </span>
);
