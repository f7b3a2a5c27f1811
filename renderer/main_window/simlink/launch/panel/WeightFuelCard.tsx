/*
 * Weighs the selected aircraft for takeoff and shows the result as figures, a stacked bar and a
 * legend. The aircraft, its tank percentages and its payload weights come from the launch store,
 * each through a selector of its own, so a change to one of them renders the card anew.
 * takeoffWeight turns the three into one breakdown, which WeightSummary only lays out. Nothing is
 * written to the store here: changes begin with onEdit.
 */
import { isLoadedByXPlane } from '@app/stores/launch/aircraftLoad';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useUnits } from '@app/units/useUnits';
import { Pencil } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { type TakeoffWeight, takeoffWeight } from '../weights/takeoffWeight';
import { WeightSummaryItem } from '../weights/WeightSummaryItem';

/** What the aircraft weighs as it takes off; a press anywhere on it opens the editor of its load. */
export function WeightFuelCard({ onEdit }: { onEdit: () => void }) {
  const { t } = useTranslation();
  const aircraft = useLaunchStore((state) => state.selectedAircraft);
  const tankPercentages = useLaunchStore((state) => state.tankPercentages);
  const payloadWeights = useLaunchStore((state) => state.payloadWeights);
  const title = <h3 className="section-heading">{t('launcher.weightFuelLabel')}</h3>;
  // The store hooks stand above this return because React needs the same hooks in the same order
  // on each render. Without an aircraft there is nothing to weigh or edit, so the card is a bare
  // heading that takes no press.
  if (!aircraft) return <section className="rounded-md border bg-card p-3">{title}</section>;
  // The button inside has no handler of its own: its click, also one made with the keyboard,
  // bubbles up to the section and calls onEdit once. A second handler on the button would call it
  // twice.
  return (
    // biome-ignore lint/a11y: the button within is there for the keyboard.
    <section
      className="flex cursor-pointer flex-col gap-2 rounded-md border bg-card p-3 transition-colors hover:border-muted-foreground/50"
      onClick={onEdit}
    >
      <div className="flex items-center justify-between">
        {title}
        <button
          type="button"
          aria-label={t('common.labelled', {
            label: t('common.edit'),
            value: t('launcher.weightFuelLabel'),
          })}
          className="flex items-center gap-1 rounded-sm text-xs text-muted-foreground"
        >
          <Pencil aria-hidden className="size-3" />
          {t('common.edit')}
        </button>
      </div>
      {isLoadedByXPlane(aircraft) ? (
        <p className="text-sm text-pretty text-muted-foreground">
          {t('launcher.config.loadedByXPlane')}
        </p>
      ) : (
        <WeightSummary weight={takeoffWeight(aircraft, tankPercentages, payloadWeights)} />
      )}
    </section>
  );
}

function WeightSummary({ weight }: { weight: TakeoffWeight }) {
  const { t } = useTranslation();
  const units = useUnits();
  const { empty, fuel, payload, total, max, excess, spare } = weight;
  // A weight exactly at the maximum has no excess and doesn't count as over.
  const isOver = excess > 0;
  const alarm = isOver && 'text-destructive';
  // Bar and legend both run through this list, so its order is the order of the segments from left
  // to right. Fuel comes last and is the part that turns red when the aircraft is too heavy. The
  // labels double as React keys and have to differ.
  const parts = [
    {
      label: t('launcher.specs.emptyWeight'),
      hint: t('launcher.config.emptyHint'),
      color: 'bg-muted-foreground/60',
      weightLb: empty,
    },
    {
      label: t('weightBalance.payload'),
      hint: t('launcher.config.payloadHint'),
      color: 'bg-success',
      weightLb: payload,
    },
    {
      label: t('launcher.config.fuel'),
      hint: t('launcher.config.fuelHint'),
      color: isOver ? 'bg-destructive' : 'bg-primary',
      weightLb: fuel,
    },
  ];
  // With a maximum of 2550 lb, 1700 empty, 400 payload and 300 fuel give widths of 66.7, 15.7 and
  // 11.8 %, and the last 5.9 % stay free. Above the maximum the widths add up to more than 100 %:
  // shrink-0 keeps them true to scale and overflow-hidden cuts off the rest. A maximum of 0 hides
  // the texts that compare with it, and the final 1 in the divisor avoids dividing by zero.
  return (
    <>
      <div className="flex items-end justify-between gap-2 text-xs text-muted-foreground">
        <div>
          <p>{t('launcher.config.takeoffWeight')}</p>
          <p className="flex items-baseline gap-1.5">
            <span className={cn('text-lg font-semibold text-foreground', alarm)}>
              {units.weight(total)}
            </span>
            {max > 0 && (
              <Tooltip>
                <TooltipTrigger asChild>
                  <span>{t('launcher.config.ofMtow', { max: units.weight(max) })}</span>
                </TooltipTrigger>
                <TooltipContent>{t('launcher.config.maxHint')}</TooltipContent>
              </Tooltip>
            )}
          </p>
        </div>
        {max > 0 && (
          <p className={cn('text-right', alarm)}>
            {isOver
              ? t('launcher.config.overweight', { amount: units.weight(excess) })
              : t('launcher.config.spare', { amount: units.weight(spare) })}
          </p>
        )}
      </div>
      <div
        className={cn(
          'flex h-2 overflow-hidden rounded-full border bg-muted/50',
          isOver && 'border-destructive',
        )}
      >
        {parts.map(({ label, color, weightLb }) => (
          <span
            key={label}
            className={cn('shrink-0', color)}
            // Without a maximum the bar is as long as the weight.
            style={{ width: `${(weightLb / (max || total || 1)) * 100}%` }}
          />
        ))}
      </div>
      <dl className="grid grid-cols-3 gap-2">
        {parts.map(({ label, hint, color, weightLb }) => (
          <WeightSummaryItem
            key={label}
            dotClass={color}
            label={label}
            hint={hint}
            value={units.weight(weightLb)}
          />
        ))}
      </dl>
    </>
  );
}
