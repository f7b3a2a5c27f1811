/*
 * Shows what the block fuel is made up of, one bar for each use, with the block, take-off and
 * landing fuel in tiles beneath. The bar lengths are worked out here from parsed figures, while
 * the written weights go from the raw values through ofpWeight in the briefing's unit. A figure
 * that can't be parsed therefore shortens its bar but doesn't remove its row.
 */
import { cn } from '@app/ui/cn';
import { useTranslation } from 'react-i18next';
import { BriefingCard, FigureTile } from '../BriefingCard';
import { ofpInteger } from '../ofpValues';
import { useOfpWeightFormatter } from '../useOfpWeightFormatter';
import type { FuelWeightsProps } from './SimbriefFuelWeightsTab';

/**
 * The order here is the order on the page. The id picks the translation and the test id, and the
 * field is the key in the briefing's fuel, so the two may differ, as for trip and enroute_burn.
 */
const ITEMS = [
  { id: 'taxi', field: 'taxi' },
  { id: 'trip', field: 'enroute_burn' },
  { id: 'contingency', field: 'contingency' },
  { id: 'alternate', field: 'alternate_burn' },
  { id: 'finalReserve', field: 'reserve' },
  { id: 'extra', field: 'extra' },
] as const;
/** A bar that can still be seen. */
const SMALLEST_PERCENT = 1;

/** What the fuel on board is for. */
export function SimbriefFuelBreakdown({ ofp: { fuel }, ofpUnit }: FuelWeightsProps) {
  const { t } = useTranslation();
  const { ofpWeight } = useOfpWeightFormatter(ofpUnit);
  const block = ofpInteger(fuel.plan_ramp);
  return (
    <BriefingCard title={t('simbriefDialog.fuelTab.breakdown')}>
      <ul className="flex flex-col gap-2.5">
        {ITEMS.map(({ id, field }) => {
          // A block of 0 or NaN fails the comparison and gives 0; an item that is no number gives
          // NaN, which the || turns into 0. An item of 500 in a block of 10000 gets 5 percent,
          // while one of 20 comes to 0.2 and is drawn as 1.
          const percent = block > 0 ? (ofpInteger(fuel[field]) / block) * 100 || 0 : 0;
          const color = id === 'trip' ? 'bg-primary' : 'bg-primary/45';
          return (
            <li key={id}>
              <div className="flex items-center gap-2">
                <span className={cn('size-2 rounded-full', color)} />
                <span className="text-muted-foreground">{t(`simbriefDialog.fuelTab.${id}`)}</span>
                <span className="ml-auto font-medium">{ofpWeight(fuel[field])}</span>
              </div>
              <div className="mt-1 h-1.5 overflow-hidden rounded-full bg-muted">
                <div
                  data-testid={`fuel-${id}`}
                  className={cn('h-full rounded-full', color)}
                  style={{ width: `${Math.max(percent, SMALLEST_PERCENT)}%` }}
                />
              </div>
            </li>
          );
        })}
      </ul>
      <div className="mt-4 grid grid-cols-3 gap-2">
        <FigureTile
          className="bg-primary/15"
          label={t('simbriefDialog.fuelTab.blockFuel')}
          value={ofpWeight(fuel.plan_ramp)}
        />
        <FigureTile
          label={t('simbriefDialog.fuelTab.takeoffFuel')}
          value={ofpWeight(fuel.plan_takeoff)}
        />
        <FigureTile
          label={t('simbriefDialog.fuelTab.landingFuel')}
          value={ofpWeight(fuel.plan_landing)}
        />
      </div>
    </BriefingCard>
  );
}
