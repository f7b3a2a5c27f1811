/*
 * Lays out the label and value pairs of a measured landing in a grid, in the order in which
 * landingStats gives them; how many cells there are depends on what is known of the landing.
 */
import { cn } from '@app/ui/cn';
import { LabelValue } from '@app/ui/LabelValue';
import type { MeasuredLanding } from '@common/sim/landing';
import { useTranslation } from 'react-i18next';
import { landingStats } from './landingTexts';

/**
 * Whole class names, as Tailwind finds classes by scanning the source text and would miss one put
 * together from a number.
 */
const COLUMNS = { 3: 'grid-cols-3', 4: 'grid-cols-4' };

interface LandingStatsGridProps {
  report: MeasuredLanding;
  columns?: keyof typeof COLUMNS;
}

export function LandingStatsGrid({ report, columns = 3 }: LandingStatsGridProps) {
  const { t } = useTranslation();
  return (
    <div className={cn('grid gap-x-3 gap-y-2', COLUMNS[columns])}>
      {landingStats(t, report).map(({ label, value }) => (
        <LabelValue key={label} label={label} value={value} />
      ))}
    </div>
  );
}
