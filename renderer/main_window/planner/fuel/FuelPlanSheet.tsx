/*
 * Renders the content of the fuel popover from a finished plan: the times of the three stages, the
 * fuel parts down to the block fuel, the wind, the weights, and the actions. It adds up no fuel
 * itself, but shows the sums that the plan carries. The small components below each get the full
 * props and pick what they need, and some parts vanish when their data is null or zero. The sheet
 * holds no state, so every click goes to a callback of its owner.
 */
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { Separator } from '@app/ui/Separator';
import { formatStretch } from '@app/units/formatTime';
import { Check, Fuel, Pencil, TableProperties, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { FuelPlan } from '../performance/fuelPlan';
import { formatFlightLevel } from '../profile/verticalProfile';
import { FuelFigureRow, WeightCheckRow } from './FuelFigureRow';
import type { FuelPlanCardProps } from './FuelPlanCard';

interface FuelPlanSheetProps extends FuelPlanCardProps {
  /**
   * Narrows the nullable plan of the card: the sheet is rendered just where a plan exists.
   */
  plan: FuelPlan;
  /** This very fuel is in the tanks of the flight that is set up. */
  isLoaded: boolean;
  onLoad: () => void;
  onOpenNavLog: () => void;
  onEditProfile: () => void;
}

/** All that the fuel to load is made of, and what the aircraft weighs with it. */
export function FuelPlanSheet(props: FuelPlanSheetProps) {
  // Weights win over the note on another aircraft: the note appears when weights is null and an
  // aircraft with another setup is named. With neither, the whole section is left out.
  const { plan, aircraft, contingencyPercent, alternateIcao, weights, otherSetupAircraft } = props;
  const { t } = useTranslation();
  // Times count from the start of the climb. Climbing 15 minutes and cruising 60 puts the top of
  // descent at minute 75.
  const topOfClimb = plan.climb.minutes;
  const topOfDescent = topOfClimb + plan.cruise.minutes;
  // Each stage is passed as a start and an end on the same clock, not as a length. In a trip of 95
  // minutes with those tops, the stretches are 0 to 15, 15 to 75 and 75 to 95. The descent runs to
  // the end of the trip, so the three together cover the trip time without a gap.
  const stages = [
    [t('planBuilder.fuelPlan.climb'), formatStretch(0, topOfClimb)],
    [t('planBuilder.fuelPlan.cruise'), formatStretch(topOfClimb, topOfDescent)],
    [t('planBuilder.fuelPlan.descent'), formatStretch(topOfDescent, plan.tripMinutes)],
  ] as const;

  return (
    <div className="flex flex-col gap-2">
      <div className="flex items-center justify-between">
        <h3 className="text-sm font-semibold">{t('planBuilder.fuelPlan.title')}</h3>
        {aircraft && (
          <Badge variant="secondary" className="identifier">
            {aircraft.aircraftType}
          </Badge>
        )}
      </div>
      <dl className="grid grid-cols-3 divide-x rounded-md bg-card py-1.5 text-center">
        {stages.map(([label, duration]) => (
          <div key={label}>
            <dt className="text-2xs text-muted-foreground">{label}</dt>
            <dd className="text-sm font-semibold">{duration}</dd>
          </div>
        ))}
      </dl>
      <div>
        <FuelFigureRow
          label={t('planBuilder.fuelPlan.trip')}
          minutes={plan.tripMinutes}
          lbs={plan.tripFuelLbs}
        />
        <FuelFigureRow
          label={t('planBuilder.fuelPlan.contingency', { percent: contingencyPercent })}
          lbs={plan.contingencyFuelLbs}
        />
        {plan.alternate && alternateIcao && (
          <FuelFigureRow
            label={t('planBuilder.fuelPlan.alternate', { icao: alternateIcao })}
            minutes={plan.alternate.minutes}
            lbs={plan.alternate.fuelLbs}
          />
        )}
        <FuelFigureRow label={t('planBuilder.fuelPlan.reserve')} lbs={plan.reserveFuelLbs} />
        {plan.extraFuelLbs > 0 && (
          <FuelFigureRow label={t('planBuilder.fuelPlan.extra')} lbs={plan.extraFuelLbs} />
        )}
        <FuelFigureRow label={t('planBuilder.fuelPlan.taxi')} lbs={plan.taxiFuelLbs} />
        <Separator className="my-1" />
        <FuelFigureRow strong label={t('planBuilder.fuelPlan.block')} lbs={plan.blockFuelLbs} />
      </div>
      {plan.exceedsUsableFuel && (
        <p className="flex items-center gap-1.5 text-xs font-medium text-warning">
          <TriangleAlert aria-hidden className="size-3.5 shrink-0" />
          {t('planBuilder.fuelPlan.overTanks')}
        </p>
      )}
      <WindLine {...props} />
      {weights && (
        <div className="border-t pt-1">
          <FuelFigureRow label={t('planBuilder.fuelPlan.payload')} lbs={weights.payloadLbs} />
          <WeightCheckRow label={t('planBuilder.fuelPlan.zeroFuel')} figure={weights.zeroFuel} />
          <WeightCheckRow label={t('planBuilder.fuelPlan.takeoff')} figure={weights.takeoff} />
          <WeightCheckRow label={t('planBuilder.fuelPlan.landing')} figure={weights.landing} />
        </div>
      )}
      {!weights && otherSetupAircraft && (
        <p className="border-t pt-2 text-xs text-muted-foreground">
          {t('planBuilder.fuelPlan.otherSetup', {
            name: otherSetupAircraft,
            type: aircraft?.aircraftType ?? '',
          })}
        </p>
      )}
      <SheetButtons {...props} />
      <SheetFooter {...props} />
    </div>
  );
}

/**
 * Writes the average wind as a figure when a forecast was used, and otherwise says in words what
 * state the winds are in.
 */
function WindLine({ plan, wind }: FuelPlanSheetProps) {
  const { t } = useTranslation();
  const { averageTailwindKt } = plan;
  // The sign is dropped because the choice of text tells head from tail: -12.4 becomes 12 with the
  // headwind text. The fallback to 0 serves the types, since a null average takes the branch
  // without a number.
  const value = Math.round(Math.abs(averageTailwindKt ?? 0));
  // Both conditions are needed: a plan may still carry an average while new winds load, and a
  // forecast may leave the average null. An average of exactly 0 reads as a tailwind.
  const text =
    wind !== 'forecast' || averageTailwindKt === null
      ? t(`planBuilder.fuelPlan.wind.${wind}`)
      : t(
          averageTailwindKt >= 0
            ? 'planBuilder.fuelPlan.windTail'
            : 'planBuilder.fuelPlan.windHead',
          {
            value,
          },
        );
  return <p className="text-xs text-muted-foreground">{text}</p>;
}

/**
 * Offers the nav log and the loading of fuel, each on its own condition.
 */
function SheetButtons({ plan, loadFuel, isLoaded, onLoad, onOpenNavLog }: FuelPlanSheetProps) {
  const { t } = useTranslation();
  // The first row is the starting point and has no leg, so a single row would make a log without a
  // flight.
  const hasNavLog = plan.legs.length > 1;
  // Returns nothing at all instead of an empty box, which would still take up a gap in the column
  // of the sheet.
  if (!hasNavLog && !loadFuel) return null;
  return (
    <div className="flex flex-wrap gap-2 *:flex-1">
      {hasNavLog && (
        <Button variant="secondary" size="xs" onClick={onOpenNavLog}>
          <TableProperties />
          {t('planBuilder.fuelPlan.navLog')}
        </Button>
      )}
      {loadFuel && (
        <Button variant="secondary" size="xs" onClick={onLoad}>
          {isLoaded ? <Check className="text-success" /> : <Fuel />}
          {t(isLoaded ? 'planBuilder.fuelPlan.loaded' : 'planBuilder.fuelPlan.loadFuel')}
        </Button>
      )}
    </div>
  );
}

/**
 * Names the origin of the figures and gives access to the profile. Without an aircraft there is
 * nothing to edit, so the button is left out, but the source may still be shown.
 */
function SheetFooter({
  aircraft,
  isPilotProfile,
  source,
  profileAltitudeFt,
  onEditProfile,
}: FuelPlanSheetProps) {
  const { t } = useTranslation();
  // Checks from the most specific owner down: the pilot's own figures hide any built-in source,
  // and without a source the line stays empty. The level is added just where one is known, so
  // 30,000 ft gives the source text with FL300.
  const sourceText = () => {
    if (isPilotProfile) return t('planBuilder.fuelPlan.sourcePilot');
    if (!source) return null;
    if (profileAltitudeFt === null) return t('planBuilder.fuelPlan.source', { source });
    const level = formatFlightLevel(profileAltitudeFt);
    return t('planBuilder.fuelPlan.sourceAt', { source, level });
  };
  return (
    <div className="flex items-center gap-2 border-t pt-1.5">
      <p className="flex-1 text-2xs text-muted-foreground">{sourceText()}</p>
      {aircraft && (
        <Button variant="ghost" size="xs" onClick={onEditProfile}>
          <Pencil />
          {t('planBuilder.fuelPlan.editProfile')}
        </Button>
      )}
    </div>
  );
}
