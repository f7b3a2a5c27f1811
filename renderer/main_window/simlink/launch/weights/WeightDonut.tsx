/*
 * Draws fuel, payload and spare capacity as a ring, with the load and what may be loaded in its
 * centre and a legend below. The figures arrive ready-made in a TakeoffWeight, in pounds, and are
 * turned into text by formatWeight in the chosen unit. One flag, taken from the excess, switches
 * the payload colour, the centre figure, the warning line and the total row together.
 */
import { cn } from '@app/ui/cn';
import { formatWeight } from '@app/units/formatUnits';
import type { WeightUnit } from '@common/settings/units';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { TakeoffWeight } from './takeoffWeight';

/** In the units of a drawing that is 192 wide. */
const RADIUS = 68;
/**
 * The stroke lies half on each side of the radius, so the ring reaches 68 + 12 = 80 from the
 * centre at 96 and stays inside the drawing.
 */
const RING_WIDTH = 24;
const GAP = 2;
/**
 * Circumference of the circle, about 427; the dashes below are measured in the same units.
 */
const LENGTH = 2 * Math.PI * RADIUS;

interface WeightDonutProps {
  weight: TakeoffWeight;
  unit: WeightUnit;
}

/** What is on board of all that the aircraft can lift. */
export function WeightDonut({ weight, unit }: WeightDonutProps) {
  const { t } = useTranslation();
  const { empty, fuel, payload, total, max, excess, spare } = weight;
  // Excess is 0 where no maximum is known, so such an aircraft is not shown as overloaded.
  const isOver = excess > 0;
  const payloadColor = isOver ? 'text-destructive' : 'text-success';
  const segments = [
    { value: fuel, color: 'text-primary' },
    { value: payload, color: payloadColor },
    { value: spare, color: 'text-muted-foreground/30' },
  ];
  // Within the maximum this sum equals max - empty, the figure after the slash. Above it spare is
  // 0, so fuel and payload fill the ring. The floor of 1 avoids dividing by zero when all three
  // are 0.
  const whole = Math.max(fuel + payload + spare, 1);
  // Length of the segments already passed. The map below adds to it while drawing, so the order of
  // the segments is their order round the ring.
  let before = 0;
  return (
    <div className="flex flex-col gap-4">
      <div className="relative mx-auto size-48">
        <svg viewBox="0 0 192 192" className="size-full -rotate-90" aria-hidden>
          {segments.map(({ value, color }) => {
            // With fuel 1000, payload 500 and spare 500, fuel takes half the ring, about 213.6,
            // and payload starts there with about 106.8.
            const length = (value / whole) * LENGTH;
            // A negative offset moves the start of the dash forward along the circle.
            const offset = -before;
            // Added before the size check, so a segment too thin to draw still keeps its place.
            before += length;
            return (
              length > GAP && (
                <circle
                  key={color}
                  cx={96}
                  cy={96}
                  r={RADIUS}
                  fill="none"
                  stroke="currentColor"
                  strokeWidth={RING_WIDTH}
                  strokeDasharray={`${length - GAP} ${LENGTH}`}
                  strokeDashoffset={offset}
                  className={color}
                />
              )
            );
          })}
        </svg>
        <div className="absolute inset-0 flex flex-col items-center justify-center">
          <span className={cn('text-xl font-semibold', isOver && 'text-destructive')}>
            {formatWeight(fuel + payload, unit)}
          </span>
          <span className="text-xs text-muted-foreground">
            / {formatWeight(Math.max(0, max - empty), unit)}
          </span>
        </div>
      </div>
      {isOver && (
        <p className="flex items-center justify-center gap-1.5 text-sm font-medium text-destructive">
          <TriangleAlert aria-hidden className="size-4" />
          {t('weightBalance.over', { amount: formatWeight(excess, unit) })}
        </p>
      )}
      <dl className="flex flex-col gap-1.5 text-sm">
        <LegendRow
          dotClass="bg-muted-foreground/60"
          label={t('weightBalance.empty')}
          value={formatWeight(empty, unit)}
        />
        <LegendRow
          dotClass="bg-primary"
          label={t('weightBalance.fuel')}
          value={formatWeight(fuel, unit)}
        />
        <LegendRow
          dotClass={isOver ? 'bg-destructive' : 'bg-success'}
          label={t('weightBalance.payload')}
          value={formatWeight(payload, unit)}
        />
        <hr />
        <LegendRow
          className={isOver ? 'text-destructive' : 'font-semibold'}
          label={t('weightBalance.total')}
          value={formatWeight(total, unit)}
        />
        <LegendRow
          className="text-muted-foreground"
          label={t('weightBalance.max')}
          value={formatWeight(max, unit)}
        />
      </dl>
    </div>
  );
}

interface LegendRowProps {
  dotClass?: string;
  label: string;
  value: string;
  className?: string;
}

/**
 * Without a dotClass the row has no dot, as for the total and the maximum, which are not segments
 * of the ring.
 */
function LegendRow({ dotClass, label, value, className }: LegendRowProps) {
  return (
    <div className={cn('flex items-center gap-2', className)}>
      {dotClass && <span className={cn('size-2 rounded-full', dotClass)} />}
      <dt className="mr-auto">{label}</dt>
      <dd>{value}</dd>
    </div>
  );
}
