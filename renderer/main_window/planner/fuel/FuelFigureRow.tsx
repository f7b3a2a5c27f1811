/*
 * Lays out the lines of a fuel sheet on one shared grid: a label, a small middle cell and a weight
 * at the right. One kind of row puts the time of a part of the flight in the middle cell, the
 * other the limit of a weight. Both take pounds and leave the choice of unit to the formatter from
 * useUnits.
 */
import { cn } from '@app/ui/cn';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';
import type { WeightFigure } from '../performance/weightCheck';

/**
 * The last column has a fixed width, so the weights line up from row to row although each row is a
 * grid of its own.
 */
const ROW = 'grid h-6 grid-cols-[1fr_auto_5.5rem] items-center gap-3 text-xs';

interface FuelFigureRowProps {
  label: string;
  /**
   * In minutes, and turned into seconds for the formatter. Left out, the middle cell stays empty
   * but keeps its place in the grid; 0 is still written.
   */
  minutes?: number;
  lbs: number;
  strong?: boolean;
}

/** What one part of the flight takes in time and fuel. */
export function FuelFigureRow({ label, minutes, lbs, strong = false }: FuelFigureRowProps) {
  const units = useUnits();
  return (
    <div className={cn(ROW, strong && 'text-sm font-semibold')}>
      <span className={cn('truncate', !strong && 'text-muted-foreground')}>{label}</span>
      <span className="text-muted-foreground">
        {minutes !== undefined && formatDurationShort(minutes * 60)}
      </span>
      <span className={cn('text-right', !strong && 'font-medium')}>{units.weightExact(lbs)}</span>
    </div>
  );
}

/** One weight of the aircraft beside its limit. */
export function WeightCheckRow({ label, figure }: { label: string; figure: WeightFigure }) {
  const { t } = useTranslation();
  const units = useUnits();
  // A null limit leaves the middle cell empty. The over flag comes ready from the weight check and
  // colours the whole row, which is why the muted colours give way to it.
  const { lbs, limitLbs, over } = figure;
  return (
    <div className={cn(ROW, over && 'text-destructive')}>
      <span className={cn('truncate', !over && 'text-muted-foreground')}>{label}</span>
      <span className={cn('text-2xs', !over && 'text-muted-foreground')}>
        {limitLbs !== null && t('planBuilder.fuelPlan.max', { value: units.weightExact(limitLbs) })}
      </span>
      <span className="text-right font-medium">{units.weightExact(lbs)}</span>
    </div>
  );
}
