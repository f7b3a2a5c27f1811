/*
 * Draws one station's report as a list item in one of two forms. Where the simulator has the
 * airport, the whole row is a button that hands the airport to the caller; where it doesn't, the
 * row is plain text with a link to the scenery site. Both forms share the helpers for the weather
 * line and the report's age, so these look the same in either.
 */
import type { TrafficCounts } from '@app/map/online/onlineTraffic';
import { TrafficCountsBadge } from '@app/map/online/TrafficCountsBadge';
import { Badge } from '@app/ui/Badge';
import { openLink } from '@app/ui/openLink';
import { formatGrouped } from '@app/units/formatNumber';
import type { MetarCategories } from '@app/weather/scan/classifyMetar';
import type { AirportSummary } from '@common/airports/airport';
import { SCENERY_GATEWAY_SITE } from '@common/airports/sceneryGateway';
import { ExternalLink } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ExploreRowButton, ExploreRowLine } from '../ExploreList';
import { StandCodeBadge } from '../StandCodeBadge';

interface WeatherRowProps {
  report: MetarCategories;
  /** Undefined where the simulator has none. */
  airport: AirportSummary | undefined;
  /**
   * Used only together with an airport; the other form shows no traffic.
   */
  counts: TrafficCounts | undefined;
  onPick: (airport: AirportSummary) => void;
}

/** One station's weather, and a way to fly there or to put the airport into the simulator. */
export function WeatherRow({ report, airport, counts, onPick }: WeatherRowProps) {
  const { t } = useTranslation();
  if (airport) {
    return (
      <li>
        <ExploreRowButton onPick={() => onPick(airport)}>
          <ExploreRowLine end={<ReportAge report={report} />}>
            <span className="identifier font-semibold">{airport.icao}</span>
            <StandCodeBadge code={airport.maxStandCode} />
            <TrafficCountsBadge counts={counts} />
          </ExploreRowLine>
          <span className="truncate text-xs text-muted-foreground">{airport.name}</span>
          <WeatherLine report={report} />
        </ExploreRowButton>
      </li>
    );
  }
  // From here on there is no airport, so onPick is never called and the code shown is the report's
  // own. The link has a tabIndex of -1, which keeps it out of the Tab order while clicks and focus
  // set by script still work.
  return (
    <li className="flex flex-col gap-0.5 px-3 py-1.5">
      <ExploreRowLine end={<ReportAge report={report} />}>
        <span className="identifier font-semibold text-muted-foreground">{report.icao}</span>
        <span className="truncate text-xs text-muted-foreground">
          {t('explore.weather.unknownStation')}
        </span>
      </ExploreRowLine>
      <WeatherLine report={report} />
      <button
        type="button"
        data-row-stop
        tabIndex={-1}
        className="flex w-fit items-center gap-1 text-xs text-primary underline-offset-4 hover:underline"
        onClick={() => void openLink(SCENERY_GATEWAY_SITE)}
      >
        {t('explore.weather.notInXPlane')}
        <ExternalLink aria-hidden className="size-3" />
      </button>
    </li>
  );
}

/**
 * Phenomena after the fourth are left out without a hint.
 */
const MOST_PHENOMENA = 4;

function WeatherLine({ report }: { report: MetarCategories }) {
  const { ceilingFeet, visibilityLabel, phenomena, gustKt } = report;
  // A ceiling of null becomes false and is filtered out below, so the visibility then stands
  // without a separating dot. The test is against null because 0 feet is a real ceiling and must
  // be shown.
  const ceiling = ceilingFeet !== null && `${formatGrouped(ceilingFeet)} ft`;
  return (
    <span className="flex flex-wrap items-center gap-1.5 text-xs tabular-nums">
      <span>{[ceiling, visibilityLabel].filter(Boolean).join(' · ')}</span>
      {phenomena.slice(0, MOST_PHENOMENA).map((phenomenon) => (
        <Badge key={phenomenon} variant="info" className="identifier h-4 px-1 text-2xs">
          {phenomenon}
        </Badge>
      ))}
      {gustKt !== null && (
        <Badge variant="warning" className="identifier h-4 px-1 text-2xs">
          G{gustKt}
        </Badge>
      )}
    </span>
  );
}

/**
 * A report stamped ahead of the local clock has a negative age; -3 is shown as 0 minutes.
 */
function ReportAge({ report: { ageMinutes } }: { report: MetarCategories }) {
  const { t } = useTranslation();
  return (
    <span className="text-2xs text-muted-foreground tabular-nums">
      {t('explore.weather.minutesAgo', { minutes: Math.max(0, ageMinutes) })}
    </span>
  );
}
