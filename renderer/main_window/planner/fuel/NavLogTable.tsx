/*
 * Shows the legs of a fuel plan as a table in a dialog that can also be printed. The table is
 * driven by one list of columns, from which both the header and the cells of each row are made, so
 * they can't get out of step. A cell's text comes from its column's function, which receives the
 * leg and a shared context of vias, unit formatters and translation. Values are formatted here,
 * while times, distances and fuel come from the plan.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { Table, TableBody, TableCell, TableHead, TableHeader, TableRow } from '@app/ui/Table';
import { formatSigned } from '@app/units/formatNumber';
import { formatDurationShort, formatStretch } from '@app/units/formatTime';
import type { UnitFormatters } from '@app/units/unitFormatters';
import { useUnits } from '@app/units/useUnits';
import { FLIGHT_LEVELS_FROM_FT } from '@common/nav/flightLevel';
import type { TFunction } from 'i18next';
import { Printer } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { FuelPlan, NavLogLeg } from '../performance/fuelPlan';
import { formatFlightLevel } from '../profile/verticalProfile';
import './printArea.css';

interface NavLogTableProps {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  plan: FuelPlan;
  /** By which airway or procedure each waypoint of the plan is reached. */
  vias: readonly string[];
  title: string;
}

/** The flight fix by fix, to be read and printed. */
export function NavLogTable({ open, onOpenChange, plan, vias, title }: NavLogTableProps) {
  const { t } = useTranslation();
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent
        data-print-area=""
        className="flex max-h-[calc(100%-3rem)] max-w-3xl flex-col overflow-hidden"
      >
        <DialogHeader>
          <DialogTitle>{t('planBuilder.navLog.title')}</DialogTitle>
          <DialogDescription>{title}</DialogDescription>
        </DialogHeader>
        <div className="-mr-3 min-h-0 overflow-auto pr-3 [scrollbar-gutter:stable] print:overflow-visible">
          <LegTable legs={plan.legs} vias={vias} />
        </div>
        <div className="flex items-center justify-between gap-4 print:hidden">
          <p className="text-xs text-muted-foreground">
            {t(
              plan.averageTailwindKt === null
                ? 'planBuilder.navLog.stillAir'
                : 'planBuilder.navLog.windNote',
            )}
          </p>
          <Button variant="secondary" size="sm" onClick={() => window.print()}>
            <Printer />
            {t('planBuilder.navLog.print')}
          </Button>
        </div>
      </DialogContent>
    </Dialog>
  );
}

/**
 * One column of the table. The label serves as the React key and as the end of the translation key
 * of the heading, so a new one needs a translation and must be unique.
 */
interface Column {
  label:
    | 'fix'
    | 'via'
    | 'altitude'
    | 'leg'
    | 'total'
    | 'wind'
    | 'groundSpeed'
    | 'time'
    | 'elapsed'
    | 'fuelLeft';
  /** Says nothing on the first row, where no leg ends. */
  ofLeg?: true;
  className?: string;
  text: (leg: NavLogLeg, context: CellContext) => string;
}

/**
 * What the text functions need besides the leg. They are plain functions outside any component and
 * can't call hooks, so the table fetches these once and hands them in.
 */
interface CellContext {
  vias: readonly string[];
  units: UnitFormatters;
  t: TFunction;
}

/**
 * The order here is the order on screen and on paper.
 */
const COLUMNS: Column[] = [
  { label: 'fix', className: 'identifier font-semibold', text: ({ ident }) => ident },
  {
    label: 'via',
    className: 'identifier text-muted-foreground',
    // Empty for the tops of climb and descent, which have no index, and for a waypoint without an
    // entry in the list.
    text: ({ waypointIndex }, { vias }) =>
      waypointIndex === null ? '' : (vias[waypointIndex] ?? ''),
  },
  { label: 'altitude', text: ({ altitudeFt }, { units }) => altitudeText(altitudeFt, units) },
  { label: 'leg', ofLeg: true, text: ({ distanceNm }, { units }) => units.distance(distanceNm, 0) },
  { label: 'total', text: ({ totalNm }, { units }) => units.distance(totalNm, 0) },
  { label: 'wind', ofLeg: true, text: ({ tailwindKt }, { t }) => windText(tailwindKt, t) },
  {
    label: 'groundSpeed',
    ofLeg: true,
    text: ({ groundSpeedKt }, { units }) => units.speed(groundSpeedKt),
  },
  {
    label: 'time',
    ofLeg: true,
    // The leg is given as a stretch of the elapsed time, not as a bare length: a leg of 12 minutes
    // that ends at minute 42 is passed as 30 to 42. This is the same way in which the fuel sheet
    // formats its stages.
    text: ({ minutes, elapsedMinutes }) => formatStretch(elapsedMinutes - minutes, elapsedMinutes),
  },
  { label: 'elapsed', text: ({ elapsedMinutes }) => formatDurationShort(elapsedMinutes * 60) },
  {
    label: 'fuelLeft',
    text: ({ fuelRemainingLbs }, { units }) => units.weightExact(fuelRemainingLbs),
  },
];
/**
 * Names and vias align left, and the other columns, which hold figures, align right in header and
 * cells alike.
 */
const isText = ({ label }: Column): boolean => label === 'fix' || label === 'via';

/**
 * The boundary itself already counts as a flight level. Below it, the altitude follows the pilot's
 * choice of unit.
 */
function altitudeText(altitudeFt: number, units: UnitFormatters): string {
  return altitudeFt >= FLIGHT_LEVELS_FROM_FT
    ? formatFlightLevel(altitudeFt)
    : units.altitude(altitudeFt);
}

/**
 * Null means that no wind is known, and leaves the cell empty. A calm of 0 is a value and is
 * written; the sign stays, so a headwind shows as negative.
 */
function windText(tailwindKt: number | null, t: TFunction): string {
  if (tailwindKt === null) return '';
  return t('planBuilder.navLog.windValue', { value: formatSigned(tailwindKt) });
}

/**
 * Draws a row for each leg and colours the tops of climb and descent. A row's key joins distance,
 * name and index, because a name alone may come up twice on a route and the tops have no index.
 */
function LegTable({ legs, vias }: { legs: readonly NavLogLeg[]; vias: readonly string[] }) {
  const { t } = useTranslation();
  const units = useUnits();
  const context = { vias, units, t };
  return (
    <Table className="whitespace-nowrap">
      <TableHeader className="print:static">
        <tr>
          {COLUMNS.map((column) => (
            <TableHead key={column.label} className={cn(!isText(column) && 'text-right')}>
              {t(`planBuilder.navLog.${column.label}`)}
            </TableHead>
          ))}
        </tr>
      </TableHeader>
      <TableBody>
        {legs.map((leg, index) => (
          <TableRow
            key={`${leg.totalNm} ${leg.ident} ${leg.waypointIndex}`}
            className={cn((leg.isTopOfClimb || leg.isTopOfDescent) && 'text-info')}
          >
            {COLUMNS.map((column) => (
              <TableCell
                key={column.label}
                className={cn(!isText(column) && 'text-right', column.className)}
              >
                {column.ofLeg && index === 0 ? '' : column.text(leg, context)}
              </TableCell>
            ))}
          </TableRow>
        ))}
      </TableBody>
    </Table>
  );
}
