/*
 * Tabulates how many entries of each kind were loaded and which provider they came from. A fixed
 * list of rows sets the order and looks up two parts of the status by the same kind: the count
 * with its file, and the provider. Kinds with an icon always have a row, and the others appear
 * only when something was loaded.
 */
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { Table, TableBody, TableCell, TableHead, TableHeader, TableRow } from '@app/ui/Table';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { formatGrouped } from '@app/units/formatNumber';
import type { NavDataSource, NavDataStatus } from '@common/nav/sources';
import { type LucideIcon, MapPin, RadioTower, Route, Shapes } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ProviderBadge } from './ProviderBadge';

/**
 * The icon does double duty here: giving a kind one also makes its row permanent. The const
 * assertion keeps each kind a literal, so that it can index the status.
 */
const ROWS = [
  { kind: 'navaids', labelKey: 'loading.steps.navaids', icon: RadioTower },
  { kind: 'waypoints', labelKey: 'loading.steps.waypoints', icon: MapPin },
  { kind: 'airways', labelKey: 'loading.steps.airways', icon: Route },
  { kind: 'airspaces', labelKey: 'loading.steps.airspaces', icon: Shapes },
  { kind: 'atc', labelKey: 'settings.xplane.atcFrequencies' },
  { kind: 'holds', labelKey: 'settings.xplane.holdingPatterns' },
  { kind: 'aptMeta', labelKey: 'settings.xplane.airportMetadata' },
] as const;

/** How much there is of each kind of data, and who made it. */
export function LoadedDataTable({ status }: { status: NavDataStatus }) {
  const { t } = useTranslation();
  return (
    <SettingGroup title={t('settings.xplane.dataLoaded')}>
      <Table>
        <TableHeader>
          <tr>
            <TableHead>{t('settings.xplane.dataType')}</TableHead>
            <TableHead className="text-right">{t('settings.xplane.count')}</TableHead>
            <TableHead className="w-2/5 pl-8 @max-[36rem]/dialog:pl-2">
              {t('settings.xplane.source')}
            </TableHead>
          </tr>
        </TableHeader>
        <TableBody>
          {ROWS.map(({ kind, labelKey, ...row }) => {
            // May be absent for a kind, hence the fallbacks below to a count of 0 and no path.
            const data = status[kind];
            const isFixed = 'icon' in row;
            // Without holds the row is left out, whereas navaids at 0 keep theirs and show a dash.
            if (!isFixed && !data?.count) return null;
            // Two different sources meet here: the one in the data is the path of a file, and the
            // one under sources describes the provider. An unknown provider is passed as an empty
            // object, so the badge is still drawn.
            return (
              <LoadedDataRow
                key={kind}
                label={t(labelKey)}
                icon={isFixed ? row.icon : undefined}
                count={data?.count ?? 0}
                path={data?.source ?? null}
                source={status.sources?.[kind] ?? {}}
              />
            );
          })}
        </TableBody>
      </Table>
    </SettingGroup>
  );
}

interface LoadedDataRowProps {
  label: string;
  icon?: LucideIcon;
  /**
   * Zero is shown as a dash, and other counts are grouped for reading.
   */
  count: number;
  /** The file that was read. */
  path: string | null;
  /**
   * Partial, because a kind may have no provider on record.
   */
  source: Partial<NavDataSource>;
}

function LoadedDataRow({ label, icon: Icon, count, path, source }: LoadedDataRowProps) {
  // Made once for both branches below: with a path it becomes the trigger of a tooltip that shows
  // the file, and without one it stands alone.
  const badge = <ProviderBadge source={source} path={path} />;
  return (
    <TableRow>
      <TableCell>
        <span className="flex items-center gap-2">
          {Icon && <Icon aria-hidden className="size-3.5 text-muted-foreground" />}
          {label}
        </span>
      </TableCell>
      <TableCell className="text-right">{count === 0 ? '-' : formatGrouped(count)}</TableCell>
      <TableCell className="pl-8 @max-[36rem]/dialog:pl-2">
        {path ? (
          <Tooltip>
            <TooltipTrigger className="flex">{badge}</TooltipTrigger>
            <TooltipContent side="left" className="font-mono break-all">
              {path}
            </TooltipContent>
          </Tooltip>
        ) : (
          badge
        )}
      </TableCell>
    </TableRow>
  );
}
