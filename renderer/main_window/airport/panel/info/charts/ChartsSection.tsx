/*
 * Lists the FAA charts of an airport in collapsible groups, below a heading that names the cycle
 * of the list. The data runs from useFaaCharts through groupFaaCharts, which sets the order, to
 * one ChartRow for each chart. Only the airport group starts open.
 */
import { useFaaCharts } from '@app/queries/useFaaCharts';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useTranslation } from 'react-i18next';
import { SectionHeading } from '../SectionHeading';
import { ChartRow } from './ChartRow';
import { groupFaaCharts } from './faaChartGroups';

interface ChartsSectionProps {
  icao: string;
}

/** The charts that the FAA publishes of the airport. */
export function ChartsSection({ icao }: ChartsSectionProps) {
  const { t } = useTranslation();
  const { data: list } = useFaaCharts(icao);
  // A list that hasn't arrived and an empty one look the same: the section vanishes with its
  // heading. The hooks must stay above this return, so that their order is the same on each
  // render.
  if (!list || list.charts.length === 0) return null;
  // An expired list is still shown in full; just this text turns to the warning colour and gains a
  // tooltip.
  const cycle = t('airportInfo.charts.cycle', { cycle: list.cycle });
  return (
    <section>
      <SectionHeading title={t('airportInfo.charts.title')}>
        {list.expired ? (
          <Tooltip>
            <TooltipTrigger className="text-warning">{cycle}</TooltipTrigger>
            <TooltipContent>{t('airportInfo.charts.expired')}</TooltipContent>
          </Tooltip>
        ) : (
          cycle
        )}
      </SectionHeading>
      {groupFaaCharts(list.charts).map(({ group, charts }) => (
        <Collapsible key={group} defaultOpen={group === 'airport'}>
          <CollapsibleSectionTrigger
            className="h-7 text-xs font-medium tracking-normal normal-case"
            indicator={charts.length}
          >
            {t(`airportInfo.charts.groups.${group}`)}
          </CollapsibleSectionTrigger>
          <CollapsibleContent>
            {charts.map((chart) => (
              <ChartRow
                key={chart.url + chart.name}
                chart={chart}
                icao={icao}
                group={group}
                showName
              />
            ))}
          </CollapsibleContent>
        </Collapsible>
      ))}
      <p className="pt-1 text-2xs text-pretty text-muted-foreground">
        {t('airportInfo.charts.simulationOnly')}
      </p>
    </section>
  );
}
