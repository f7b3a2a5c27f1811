/*
 * Sets the planned zfw, tow and ldw against their maxima, each with a bar, and lists the operating
 * weights in a second card. For each pair weightShare gives a percentage and a state: the state
 * picks the colours from LOOKS, the percentage sets the bar and the figure on it. The written
 * weights don't depend on that result, as they are formatted from the raw values.
 */
import { cn } from '@app/ui/cn';
import { Separator } from '@app/ui/Separator';
import { formatPercent } from '@app/units/formatNumber';
import { useTranslation } from 'react-i18next';
import { BriefingCard, FigureRow } from '../BriefingCard';
import { formatOfpNumber, ofpInteger } from '../ofpValues';
import { useOfpWeightFormatter } from '../useOfpWeightFormatter';
import type { FuelWeightsProps } from './SimbriefFuelWeightsTab';
import { type WeightState, weightShare } from './weightShare';

/**
 * Each id is built into the keys est_ and max_ of the weights and into two translation keys, so a
 * new entry needs all four.
 */
const LIMITS = ['zfw', 'tow', 'ldw'] as const;
/**
 * Being a Record over WeightState, this fails to compile when a state is added without its look.
 * The normal state leaves the text in the colour it inherits.
 */
const LOOKS: Record<WeightState, { text: string; bar: string }> = {
  normal: { text: '', bar: 'bg-primary/45' },
  warning: { text: 'text-warning', bar: 'bg-warning/45' },
  over: { text: 'text-destructive', bar: 'bg-destructive/60' },
};

/** The planned weights beside what the aircraft may have. */
export function SimbriefWeightLimits({ ofp: { weights }, ofpUnit }: FuelWeightsProps) {
  const { t } = useTranslation();
  const { ofpWeight } = useOfpWeightFormatter(ofpUnit);
  return (
    <div className="flex flex-col gap-3">
      <BriefingCard title={t('simbriefDialog.weightsTab.limits')}>
        <ul className="flex flex-col gap-3">
          {LIMITS.map((id) => {
            const estimated = weights[`est_${id}`];
            const maximum = weights[`max_${id}`];
            // Without a usable maximum the share is 0 and the state normal, so the row keeps an
            // empty bar and raises no alarm. An estimate of 62000 against 64000 comes to 96.875
            // percent, a warning. The bar stops at 100 percent but the figure on it doesn't: 1050
            // of 1000 fills the bar and is still written from 105.
            const { percent, state } = weightShare(ofpInteger(estimated), ofpInteger(maximum));
            return (
              <li key={id} data-state={state}>
                <div className="flex items-baseline gap-2">
                  <span className="font-semibold">{t(`simbriefDialog.weights.${id}`)}</span>
                  <span className="truncate text-xs text-muted-foreground">
                    {t(`simbriefDialog.weights.${id}Full`)}
                  </span>
                  <span className="ml-auto shrink-0">
                    <span className={cn('font-semibold', LOOKS[state].text)}>
                      {ofpWeight(estimated)}
                    </span>
                    <span className="text-muted-foreground"> / {ofpWeight(maximum)}</span>
                  </span>
                </div>
                <div className="relative mt-1 h-4 overflow-hidden rounded-sm bg-muted">
                  <div
                    className={cn('h-full', LOOKS[state].bar)}
                    style={{ width: `${Math.min(percent, 100)}%` }}
                  />
                  <span className="absolute inset-0 text-center text-2xs font-medium">
                    {formatPercent(percent, 1)}
                  </span>
                </div>
              </li>
            );
          })}
        </ul>
      </BriefingCard>
      <BriefingCard title={t('simbriefDialog.weightsTab.operating')}>
        <dl>
          <FigureRow label={t('simbriefDialog.weightsTab.oew')} value={ofpWeight(weights.oew)} />
          <FigureRow
            label={t('simbriefDialog.weightsTab.passengers')}
            value={formatOfpNumber(weights.pax_count, (count) =>
              t('simbriefDialog.weightsTab.paxCount', { count }),
            )}
          />
          <FigureRow
            label={t('simbriefDialog.weightsTab.cargo')}
            value={ofpWeight(weights.cargo)}
          />
          <FigureRow
            label={t('simbriefDialog.weightsTab.payload')}
            value={ofpWeight(weights.payload)}
          />
          <Separator className="my-1" />
          <FigureRow label={t('simbriefDialog.weights.zfw')} value={ofpWeight(weights.est_zfw)} />
        </dl>
      </BriefingCard>
    </div>
  );
}
