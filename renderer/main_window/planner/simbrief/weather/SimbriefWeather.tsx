/*
 * Lays out the weather page of a briefing: a card for each airport, one for the average wind and
 * the notices below. The time of the briefing is read once and passed to the airport cards, which
 * need it to date their reports. Each airport's report is decoded here and handed to MetarCard
 * along with its raw text.
 */
import { metarTimeMs } from '@app/weather/metar/metarTime';
import { parseMetarReport } from '@app/weather/metar/parseMetarReport';
import type { SimbriefAirport, SimbriefOfp } from '@common/plan/simbriefOfp';
import { type LucideIcon, MapPin, PlaneLanding, PlaneTakeoff } from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { BriefingCard } from '../BriefingCard';
import { firstAlternate, parseOfpTime, writeOfpValue } from '../ofpValues';
import { WindArrow } from '../WindArrow';
import { MetarCard } from './MetarCard';
import { SimbriefNotices } from './SimbriefNotices';

/** The weather at the airports and on the way, and the notices for both. */
export function SimbriefWeather({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  const { origin, destination, general } = ofp;
  // Only the first alternate gets a card, and without one the wind card moves up into its place in
  // the grid.
  const alternate = firstAlternate(ofp);
  // Undefined where the briefing's time can't be read, a case that metarTimeMs has to accept.
  const briefedMs = parseOfpTime(ofp.params.time_generated)?.getTime();
  return (
    <div className="flex flex-col gap-3 p-4">
      <div className="grid gap-3 md:grid-cols-2">
        <AirportWeather
          icon={PlaneTakeoff}
          airport={origin}
          taf={origin.taf}
          briefedMs={briefedMs}
        />
        <AirportWeather
          icon={PlaneLanding}
          airport={destination}
          taf={destination.taf}
          briefedMs={briefedMs}
        />
        {alternate && (
          <AirportWeather
            icon={MapPin}
            label={t('simbriefDialog.weather.alternate')}
            airport={alternate}
            briefedMs={briefedMs}
          />
        )}
        <BriefingCard title={t('simbriefDialog.weather.windsAloft')}>
          <div className="flex items-center gap-4">
            <WindArrow degrees={general.avg_wind_dir} className="size-6 text-primary" />
            <WindFigure
              label={t('simbriefDialog.weather.direction')}
              value={writeOfpValue(general.avg_wind_dir, (deg) =>
                t('simbriefDialog.weather.directionDeg', { deg }),
              )}
            />
            <span aria-hidden className="h-8 w-px bg-border" />
            <WindFigure
              label={t('simbriefDialog.weather.speed')}
              value={writeOfpValue(general.avg_wind_spd, (speed) =>
                t('simbriefDialog.weather.speedKt', { speed }),
              )}
            />
          </div>
        </BriefingCard>
      </div>
      <SimbriefNotices ofp={ofp} />
    </div>
  );
}

interface AirportWeatherProps {
  icon: LucideIcon;
  /**
   * Given for the alternate alone. The other two are told apart by their icons.
   */
  label?: string;
  airport: SimbriefAirport;
  /**
   * Passed in apart from the airport, so a card shows a forecast only where the caller hands one
   * over. The alternate's card gets none.
   */
  taf?: string;
  /** When the briefing was written. Its reports name only the day of a month. */
  briefedMs: number | undefined;
}

/**
 * Icon, label and forecast go through to the card untouched. A missing report becomes an empty
 * text, for which the card has a message.
 */
function AirportWeather({
  airport: { icao_code, metar = '' },
  briefedMs,
  ...props
}: AirportWeatherProps) {
  // Parsing depends on the text alone, so it is done again only when the report changes. An empty
  // report isn't parsed at all.
  const decoded = useMemo(() => (metar ? parseMetarReport(metar) : null), [metar]);
  // Reckoned from the briefing's time and not from today, so that an old briefing's report keeps
  // its month.
  const issuedMs = metarTimeMs(metar, briefedMs);
  return (
    <MetarCard icao={icao_code} metar={metar} decoded={decoded} issuedMs={issuedMs} {...props} />
  );
}

const WindFigure = ({ label, value }: { label: string; value: string }) => (
  <div>
    <div className="text-lg leading-5 font-semibold">{value}</div>
    <div className="text-xs text-muted-foreground">{label}</div>
  </div>
);
