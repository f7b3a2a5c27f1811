/*
 * Draws one fix of the navigation log as a table row and, when open, a second row with its
 * details. The parent decides what is open and highlighted; the row sends its key back on a click
 * and scrolls itself into view when it becomes highlighted. Raw figures of the fix pass through
 * the OFP formatters, while time and fuel arrive as text. The row is memoized, so it relies on the
 * parent to pass the same row object and callback from one render to the next.
 */
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { LabelValue } from '@app/ui/LabelValue';
import { TableCell } from '@app/ui/Table';
import { threeDigits } from '@app/units/formatCourse';
import { formatFixed, formatGrouped, formatSigned } from '@app/units/formatNumber';
import type { SimbriefFix } from '@common/plan/simbriefOfp';
import { ChevronDown } from 'lucide-react';
import { memo, useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { formatFlightLevel } from '../../profile/verticalProfile';
import { flightStage } from '../ofpToFlightPlan';
import {
  formatOfpLevel,
  formatOfpNumber,
  hasPosition,
  MISSING,
  ofpInteger,
  ofpNumber,
  ofpPosition,
} from '../ofpValues';
import type { OfpWeightFormatter } from '../useOfpWeightFormatter';
import { WindArrow } from '../WindArrow';
import type { NavLogRow } from './navLogRows';

/**
 * The keys are the stages that flightStage can give. A fix without a known stage gets the muted
 * colour instead.
 */
const STAGE_CLASSES = { CLB: 'text-success', CRZ: 'text-primary', DSC: 'text-warning' };
/** The log counts in flight levels from lower on than the rest of the program. */
const LOG_LEVELS_FROM_FT = 10_000;
/**
 * The width of the details row in columns. It must equal the number of header cells in
 * SimbriefNavLog and of cells in the main row: fix, altitude, wind, speed, time, fuel and button.
 */
const COLUMNS = 7;

interface SimbriefNavLogRowProps {
  row: NavLogRow;
  units: OfpWeightFormatter;
  /**
   * Time and fuel come as strings, which memo compares by value, so working them out again in the
   * parent does not by itself redraw the row.
   */
  time: string;
  fuel: string;
  isHighlighted: boolean;
  isOpen: boolean;
  /**
   * Gets the key of the row, so that one function can serve the whole table.
   */
  onToggle: (key: string) => void;
}

export const SimbriefNavLogRow = memo(function SimbriefNavLogRow({
  row,
  units,
  time,
  fuel,
  isHighlighted,
  isOpen,
  onToggle,
}: SimbriefNavLogRowProps) {
  const { t } = useTranslation();
  const { key, fix, isTopOfClimb, isTopOfDescent, stepClimb } = row;
  const ref = useRef<HTMLTableRowElement>(null);
  const stage = flightStage(fix.stage);
  // Used just for its truth value: it can also be the step object or undefined.
  const isTurningPoint = isTopOfClimb || isTopOfDescent || stepClimb;

  useEffect(() => {
    // "nearest" scrolls no further than needed and leaves a row that is in full view where it is.
    // The effect depends on the highlight alone, so opening a row does not scroll the log. The
    // scroll margin in the row's classes keeps some space above it.
    if (isHighlighted) ref.current?.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
  }, [isHighlighted]);

  // A fragment, because an open fix takes two sibling table rows. For a row that is not
  // highlighted the data attribute has to be undefined: React would write false out as text, and
  // the style asks just whether the attribute is there. In the altitude cell 10,000 ft is already
  // written as a level, while 9,900 ft goes through the pilot's altitude unit.
  return (
    <>
      <tr
        ref={ref}
        data-highlighted={isHighlighted || undefined}
        className={cn(
          'scroll-mt-7 border-b border-border/60 data-highlighted:bg-accent',
          isTurningPoint && 'bg-primary/6',
        )}
      >
        <TableCell className="py-0.5">
          <div className="flex h-4.5 items-center gap-1.5">
            <span
              className={cn(
                'identifier font-semibold',
                stage ? STAGE_CLASSES[stage] : 'text-muted-foreground',
              )}
            >
              {fix.ident}
            </span>
            {isTopOfClimb && (
              <Badge variant="success" className="h-4 px-1 text-2xs">
                {t('simbriefDialog.profile.tocBadge')}
              </Badge>
            )}
            {isTopOfDescent && (
              <Badge variant="warning" className="h-4 px-1 text-2xs">
                {t('simbriefDialog.profile.todBadge')}
              </Badge>
            )}
            {stepClimb && (
              <Badge variant="info" className="h-4 px-1 text-2xs">
                {t(stepClimb.descent ? 'profile.stepDescent' : 'profile.stepClimb')}{' '}
                {formatFlightLevel(stepClimb.altitudeFt)}
              </Badge>
            )}
          </div>
          {fix.via_airway && (
            <div className="identifier text-2xs leading-3 text-muted-foreground">
              {fix.via_airway}
            </div>
          )}
        </TableCell>
        <TableCell>
          {formatOfpNumber(fix.altitude_feet, (ft) =>
            ft >= LOG_LEVELS_FROM_FT ? formatOfpLevel(ft, t) : units.altitude(ft),
          )}
        </TableCell>
        <TableCell>
          <span className="flex items-center justify-end gap-1">
            <WindArrow degrees={fix.wind_dir} />
            {windText(fix)}
          </span>
        </TableCell>
        <TableCell>
          <div className="leading-4">{formatOfpNumber(fix.groundspeed, units.speed)}</div>
          <div className="text-2xs leading-3 text-muted-foreground">
            {formatOfpNumber(machOf(fix), (mach) =>
              t('simbriefDialog.performance.machValue', { mach: formatFixed(mach, 2) }),
            )}
          </div>
        </TableCell>
        <TableCell>{time}</TableCell>
        <TableCell>{fuel}</TableCell>
        <TableCell className="pr-2!">
          <button
            type="button"
            aria-expanded={isOpen}
            aria-label={fix.ident}
            className="grid size-6 place-items-center rounded-sm text-muted-foreground hover:bg-accent hover:text-accent-foreground"
            onClick={() => onToggle(key)}
          >
            <ChevronDown className={cn('size-4 transition-transform', isOpen && 'rotate-180')} />
          </button>
        </TableCell>
      </tr>
      {isOpen && (
        <tr className="border-b border-border/60 bg-card">
          <td colSpan={COLUMNS} className="px-4 py-2">
            <FixDetails fix={fix} units={units} />
          </td>
        </tr>
      )}
    </>
  );
});

/**
 * The figures that have no column of their own, mounted just while the row is open. Each value has
 * its own fallback, so one gap in the briefing does not hide the rest.
 */
function FixDetails({ fix, units }: { fix: SimbriefFix; units: OfpWeightFormatter }) {
  const { t } = useTranslation();
  // Taken before it is known whether the fix has a position; hasPosition decides below whether the
  // two numbers are shown. Four decimals of a degree are about 11 m of latitude.
  const { latitude, longitude } = ofpPosition(fix);
  // Written ahead because it goes inside the temperature text. The plus sign is added there for a
  // deviation of 0 or more; a negative number brings its own sign, and NaN fails the comparison
  // and gets none.
  const deviation = formatOfpNumber(fix.oat_isa_dev, formatGrouped);
  // NaN stands for a component that can not be read, and is tested before the value is shown.
  const component = ofpInteger(fix.wind_component);
  // Below zero is a headwind: -25 gets the headwind tag and the warning colour, 25 the tailwind
  // tag. Zero counts as a tailwind.
  const isHeadwind = component < 0;
  return (
    <div className="grid grid-cols-4 gap-x-6 gap-y-2">
      <LabelValue
        label={t('simbriefDialog.navlog.position')}
        value={
          hasPosition(fix)
            ? [latitude, longitude].map((degrees) => formatFixed(degrees, 4)).join(', ')
            : MISSING
        }
      />
      <LabelValue
        label={t('simbriefDialog.navlog.temperature')}
        value={formatOfpNumber(fix.oat, (oat) =>
          t('simbriefDialog.navlog.oatWithIsa', {
            oat: formatGrouped(oat),
            sign: ofpInteger(fix.oat_isa_dev) >= 0 ? '+' : '',
            dev: deviation,
          }),
        )}
      />
      <LabelValue
        label={t('simbriefDialog.navlog.windComponent')}
        value={
          Number.isNaN(component) ? (
            MISSING
          ) : (
            <span className={isHeadwind ? 'text-destructive' : 'text-success'}>
              {t('simbriefDialog.navlog.windCompValue', {
                value: `${formatSigned(component)} ${t('units.kt')}`,
                tag: t(
                  isHeadwind ? 'simbriefDialog.navlog.headwind' : 'simbriefDialog.navlog.tailwind',
                ),
              })}
            </span>
          )
        }
      />
      <LabelValue
        label={t('simbriefDialog.navlog.tropopause')}
        value={formatOfpLevel(fix.tropopause_feet, t)}
      />
      <LabelValue label={t('simbriefDialog.navlog.fir')} value={fix.fir || MISSING} />
      <LabelValue
        label={t('simbriefDialog.navlog.groundElevation')}
        value={formatOfpNumber(fix.ground_height, units.altitude)}
      />
      <LabelValue
        label={t('simbriefDialog.navlog.mora')}
        value={formatOfpNumber(fix.mora, units.altitude)}
      />
      <LabelValue
        label={t('simbriefDialog.navlog.fuelUsed')}
        value={units.ofpWeight(fix.fuel_totalused)}
      />
    </div>
  );
}

/** As "250/46". */
function windText({ wind_dir, wind_spd }: SimbriefFix): string {
  const [direction, speed] = [ofpInteger(wind_dir), ofpInteger(wind_spd)];
  // Half a wind is of no use, so one unreadable part makes the whole text the missing sign.
  if (Number.isNaN(direction) || Number.isNaN(speed)) return MISSING;
  return `${threeDigits(direction)}/${speed}`;
}

/**
 * The || passes over 0 as well as NaN, so the plain mach field stands in whenever the finer one is
 * absent or zero. If neither can be read, the result may still be NaN, and formatOfpNumber has to
 * deal with it.
 */
const machOf = ({ mach_thousandths, mach }: SimbriefFix): number =>
  ofpNumber(mach_thousandths) || ofpNumber(mach);
