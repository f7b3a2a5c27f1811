/*
 * Draws the navigation log as a table with one row for each fix, and below it the count of fixes
 * and the total distance. The rows are built once per briefing, then given their time and fuel as
 * finished text. Two marks are kept apart: the highlighted fix is set by the parent, while the
 * open row is state of this component. A row reports a click with its key, and the new open key
 * flows back down to the rows.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Table, TableBody, TableHead, TableHeader } from '@app/ui/Table';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useCallback, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { parseOfpTime } from '../ofpValues';
import { useOfpWeightFormatter } from '../useOfpWeightFormatter';
import { navLogRows } from './navLogRows';
import { formatNavLogFuel, formatNavLogTime } from './navLogTexts';
import { SimbriefNavLogRow } from './SimbriefNavLogRow';

interface SimbriefNavLogProps {
  ofp: SimbriefOfp;
  /**
   * The weight unit of the briefing itself, which can differ from the pilot's unit in the
   * settings.
   */
  ofpUnit: string;
  /**
   * Null while no fix is pointed at.
   */
  highlightedIdent: string | null;
}

/** The flight fix by fix. One row at a time shows all that is known of it. */
export function SimbriefNavLog({ ofp, ofpUnit, highlightedIdent }: SimbriefNavLogProps) {
  const { t } = useTranslation();
  const units = useOfpWeightFormatter(ofpUnit);
  const weightUnit = useSettingsStore((state) => state.map.units.weight);
  // Holds the key of a row, not the ident of a fix, so of two rows with the same ident just the
  // clicked one opens.
  const [openKey, setOpenKey] = useState<string | null>(null);
  // The updater form reads the open key at the time of the click, so the callback needs no
  // dependencies and stays the same function. The memoized rows rely on that.
  const toggle = useCallback(
    (key: string) => setOpenKey((open) => (open === key ? null : key)),
    [],
  );
  // Keeps the row objects the same when a highlight or a toggle draws the table again; new objects
  // would defeat the memo of the rows.
  const rows = useMemo(() => navLogRows(ofp), [ofp]);
  // Null if there is no usable take-off time. The column heading and the times both go by this
  // value, so they change together between clock time and elapsed time.
  const takeoff = parseOfpTime(ofp.times.est_off);

  // The highlight compares idents, so a fix that is flown twice is marked in both rows. The total
  // is the distance summed up to the last row, or 0 for an empty log.
  return (
    <>
      <ScrollArea className="shrink grow basis-36 border-t [scrollbar-gutter:stable]">
        <Table className="table-fixed [&_:is(td,th):not(:first-child)]:text-right [&_td:first-child]:pl-4 [&_th:first-child]:pl-4">
          <TableHeader>
            <tr className="border-b">
              <TableHead>{t('simbriefDialog.navlog.colFix')}</TableHead>
              <TableHead className="w-32">{t('simbriefDialog.navlog.colAltitude')}</TableHead>
              <TableHead className="w-32">{t('simbriefDialog.navlog.colWind')}</TableHead>
              <TableHead className="w-32">{t('simbriefDialog.navlog.colGsMach')}</TableHead>
              <TableHead className="w-28">
                {t(takeoff ? 'simbriefDialog.navlog.colEta' : 'simbriefDialog.navlog.colElapsed')}
              </TableHead>
              <TableHead className="w-28">{t('simbriefDialog.navlog.colFuelRem')}</TableHead>
              <TableHead className="w-10" />
            </tr>
          </TableHeader>
          <TableBody>
            {rows.map((row) => (
              <SimbriefNavLogRow
                key={row.key}
                row={row}
                units={units}
                time={formatNavLogTime(row.fix.time_total, takeoff)}
                fuel={formatNavLogFuel(units.ofpWeightF(row.fix.fuel_plan_onboard), weightUnit)}
                isHighlighted={row.fix.ident === highlightedIdent}
                isOpen={row.key === openKey}
                onToggle={toggle}
              />
            ))}
          </TableBody>
        </Table>
      </ScrollArea>
      <p className="flex shrink-0 justify-between border-t px-4 py-1 text-xs text-muted-foreground">
        {t('simbriefDialog.navlog.waypointCount', { count: rows.length })}
        <span>
          {t('simbriefDialog.profile.total')}{' '}
          <span className="font-medium text-foreground">
            {t('simbriefDialog.profile.distanceNm', {
              value: units.distance(rows.at(-1)?.cumulativeDistance ?? 0),
            })}
          </span>
        </span>
      </p>
    </>
  );
}
