/*
 * Shows the block fuel of a plan as a card value that opens a popover with the full sheet, or a
 * dash or a button where there is no figure. The outer component keeps the state that must outlast
 * the popover: which dialog is open and what amount was last loaded. It passes callbacks down
 * through the card value to the sheet, and their clicks come back up to change that state. The nav
 * log and the profile editor are rendered beside the value, not within the popover, so they stay
 * when it closes.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { LabelValue } from '@app/ui/LabelValue';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { useUnits } from '@app/units/useUnits';
import { Plus } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { WindState } from '../dock/usePlanFuel';
import type { FuelPlan } from '../performance/fuelPlan';
import type { WeightCheck } from '../performance/weightCheck';
import { FigureLabel } from './FigureLabel';
import { FuelPlanSheet } from './FuelPlanSheet';
import { NavLogTable } from './NavLogTable';
import { PerformanceProfileDialog } from './PerformanceProfileDialog';
import type { ProfileEditorTarget } from './profileEditor/profileForm';

export type { ProfileEditorTarget } from './profileEditor/profileForm';

export interface FuelPlanCardProps {
  label: string;
  /** Null while the route is not resolved, or where the aircraft has no figures. */
  plan: FuelPlan | null;
  /**
   * Null where no aircraft is chosen; otherwise it is also what the profile dialog gets to edit.
   */
  aircraft: ProfileEditorTarget | null;
  hasProfile: boolean;
  /** The figures are the pilot's own. */
  isPilotProfile: boolean;
  contingencyPercent: number;
  alternateIcao: string | null;
  /** Where built-in figures come from, and the level that they were computed for. */
  source: string | null;
  profileAltitudeFt: number | null;
  wind: WindState;
  weights: WeightCheck | null;
  /**
   * Null where the fuel can't be loaded; the sheet then shows no button for it.
   */
  loadFuel: (() => void) | null;
  /** Another aircraft than the plan's, with which the flight is set up. */
  otherSetupAircraft: string | null;
  /** By which airway or procedure each waypoint of the plan is reached. */
  vias: string[];
  navLogTitle: string;
}

/** The fuel to load, and behind it the whole fuel plan. */
export function FuelPlanCard(props: FuelPlanCardProps) {
  const { plan, aircraft, loadFuel, vias, navLogTitle } = props;
  // The target doubles as the open state of the profile dialog: null means that nothing is being
  // edited.
  const [edited, setEdited] = useState<ProfileEditorTarget | null>(null);
  const [isNavLogOpen, setIsNavLogOpen] = useState(false);
  // Keeps the amount instead of a flag. If 12,000 lbs were loaded and a changed plan needs 12,500,
  // the two differ and the card offers to load again, with no effect needed to reset anything.
  const [loadedLbs, setLoadedLbs] = useState<number | null>(null);

  return (
    <>
      <CardValue
        {...props}
        isLoaded={plan !== null && loadedLbs === plan.blockFuelLbs}
        onLoad={() => {
          // Loading comes first, so if it throws, the amount isn't noted as loaded.
          loadFuel?.();
          // Null without a plan. The check above tests the plan for null as well, so null never
          // counts as a match.
          setLoadedLbs(plan?.blockFuelLbs ?? null);
        }}
        onEditProfile={() => setEdited(aircraft)}
        onOpenNavLog={() => setIsNavLogOpen(true)}
      />
      {plan && (
        <NavLogTable
          open={isNavLogOpen}
          onOpenChange={setIsNavLogOpen}
          plan={plan}
          vias={vias}
          title={navLogTitle}
        />
      )}
      <PerformanceProfileDialog target={edited} onClose={() => setEdited(null)} />
    </>
  );
}

interface CardValueProps extends FuelPlanCardProps {
  /** This very fuel is in the tanks of the flight that is set up. */
  isLoaded: boolean;
  onLoad: () => void;
  onEditProfile: () => void;
  onOpenNavLog: () => void;
}

/**
 * Picks one of three displays, and the order of the checks matters: a known aircraft without
 * figures gets a button to add them before the general dash is considered.
 */
function CardValue(props: CardValueProps) {
  const { label, plan, aircraft, hasProfile, wind, onEditProfile } = props;
  const { t } = useTranslation();

  if (aircraft && !hasProfile) {
    return (
      <LabelValue
        label={label}
        value={
          <Button
            variant="link"
            className="h-5 gap-1 px-0 text-xs"
            tooltip={t('planBuilder.fuelPlan.addProfileHint', { type: aircraft.aircraftType })}
            aria-label={t('planBuilder.fuelPlan.addProfile')}
            onClick={onEditProfile}
          >
            <Plus className="size-3.5" />
            {t('planBuilder.fuelPlan.addProfile')}
          </Button>
        }
      />
    );
  }
  // Left here are a missing aircraft and a missing plan. Just the former explains itself in a
  // title; with an aircraft, the plan is simply not there yet or can't be made.
  if (!hasProfile || !plan) {
    return (
      <LabelValue
        label={label}
        value={aircraft ? '—' : <span title={t('planBuilder.fuelPlan.noAircraft')}>—</span>}
      />
    );
  }
  // Old or still-air figures stay readable while the winds load, and the label alone marks them as
  // provisional.
  return (
    <LabelValue
      label={<FigureLabel label={label} awaitsWinds={wind === 'loading'} />}
      value={<BlockFuel {...props} plan={plan} />}
    />
  );
}

/**
 * The plan is narrowed to non-null here, so neither the trigger nor the sheet has to check it.
 */
function BlockFuel(props: CardValueProps & { plan: FuelPlan }) {
  const { label, plan, onEditProfile, onOpenNavLog } = props;
  const units = useUnits();
  const [isOpen, setIsOpen] = useState(false);
  // Wraps an action that leads to a dialog: it closes the popover first, so that the sheet doesn't
  // stay open behind the dialog. Loading fuel isn't wrapped, and the popover stays to show the
  // button change to its loaded state.
  const leaveFor = (open: () => void) => () => {
    setIsOpen(false);
    open();
  };

  return (
    <Popover open={isOpen} onOpenChange={setIsOpen}>
      <PopoverTrigger
        aria-label={`${label} ${units.weightExact(plan.blockFuelLbs)}`}
        className={cn(
          'max-w-full truncate rounded-sm underline decoration-muted-foreground decoration-dotted underline-offset-3 hover:decoration-current',
          plan.exceedsUsableFuel && 'text-warning',
        )}
      >
        {units.weightExact(plan.blockFuelLbs)}
      </PopoverTrigger>
      <PopoverContent align="end" className="w-80">
        <FuelPlanSheet
          {...props}
          onOpenNavLog={leaveFor(onOpenNavLog)}
          onEditProfile={leaveFor(onEditProfile)}
        />
      </PopoverContent>
    </Popover>
  );
}
