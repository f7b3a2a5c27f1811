/*
 * Renders one chart as a line with two actions: its PDF, opened through openLink, and, where the
 * chart has an overlay, a button that lays it on the map or takes it off. Which chart lies on the
 * map is kept in the chart overlay store, so the row has no state of its own and its map button
 * follows the store. Both actions send the same analytics event and differ in its action field.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useChartOverlayStore } from '@app/map/charts/useChartOverlayStore';
import { Button } from '@app/ui/Button';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { openLink } from '@app/ui/openLink';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import type { FaaChart } from '@common/nav/faaCharts';
import { ExternalLink, FileText, Map as MapIcon } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { FaaChartGroup } from './faaChartGroups';

interface ChartRowProps {
  chart: FaaChart;
  icao: string;
  group: FaaChartGroup;
  /** Without it, the chart belongs to something that names it already. */
  showName?: boolean;
}

/** Opens a chart as a PDF, and lays it on the map where it is to scale. */
export function ChartRow({ chart, icao, group, showName = false }: ChartRowProps) {
  const { t } = useTranslation();
  const { url, name, overlay } = chart;
  // Matched by URL, so rows that share one PDF are all marked as shown together.
  const isShown = useChartOverlayStore((state) => state.chart?.url === url);
  const toggle = useChartOverlayStore((state) => state.toggle);
  const track = (action: 'pdf' | 'map') =>
    trackEvent('faa_chart_opened', { action, group, airport: icao });
  const openPdf = () => {
    track('pdf');
    void openLink(url);
  };
  // The last slot keeps its width even without a map button, so the PDF buttons of neighbouring
  // rows stay in line.
  return (
    <div className="flex items-center">
      {showName ? (
        <button
          type="button"
          aria-label={`PDF · ${name}`}
          className="group flex h-7 min-w-0 flex-1 items-center gap-1.5 rounded-sm px-2 text-left hover:bg-accent"
          onClick={openPdf}
        >
          <span className="truncate" title={name}>
            {name}
          </span>
          <Tooltip>
            <TooltipTrigger asChild>
              <ExternalLink className="ml-auto size-3.5 shrink-0 text-muted-foreground" />
            </TooltipTrigger>
            <TooltipContent>{t('airportInfo.charts.openPdf')}</TooltipContent>
          </Tooltip>
        </button>
      ) : (
        <Button
          size="icon-xs"
          variant="ghost"
          tooltip={t('airportInfo.charts.openPdf')}
          aria-label={`PDF · ${name}`}
          onClick={openPdf}
        >
          <FileText />
        </Button>
      )}
      <span className="size-7 shrink-0">
        {overlay && (
          <IconButton
            size="icon-xs"
            label={t(isShown ? 'airportInfo.charts.hideFromMap' : 'airportInfo.charts.showOnMap')}
            aria-pressed={isShown}
            onClick={onFirstClick(() => {
              // Here isShown still tells the state before the toggle, so laying a chart on the map
              // is counted and taking it off is not.
              if (!isShown) track('map');
              toggle({ url, name, icao });
            })}
          >
            <MapIcon />
          </IconButton>
        )}
      </span>
    </div>
  );
}
