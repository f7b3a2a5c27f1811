/*
 * Draws an airport's weather report as a card: five tiles of decoded figures, a line for weather
 * conditions, the raw text and the forecast. The caller does the decoding and the dating, so this
 * code only chooses what to show. A report that was decoded hides its raw text behind a button,
 * while one that wasn't shows the raw text at once. The forecast is printed as it came.
 */
import { formatRelativeTime } from '@app/time/formatRelativeTime';
import { Badge } from '@app/ui/Badge';
import { formatTemperature } from '@app/units/formatNumber';
import {
  formatAltimeter,
  formatClouds,
  formatMetarWind,
  formatVisibility,
  formatWeatherConditions,
} from '@app/weather/metar/metarFormats';
import {
  Cloud,
  CloudRain,
  Eye,
  Gauge,
  type LucideIcon,
  Thermometer,
  Wind as WindIcon,
} from 'lucide-react';
import type { IMetar } from 'metar-taf-parser';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BriefingCard } from '../BriefingCard';
import { MISSING } from '../ofpValues';

interface MetarCardProps {
  icao: string;
  icon: LucideIcon;
  label?: string;
  /**
   * The report as it was received. An empty text is allowed and gives way to a message that there
   * is none.
   */
  metar: string;
  /** Null where the report can't be read. */
  decoded: IMetar | null;
  /** Null where the report doesn't tell. */
  issuedMs: number | null;
  /**
   * Left out or empty, the whole forecast part is missing from the card.
   */
  taf?: string;
}

/** One airport's report in plain figures, its own words on request, and its forecast. */
export function MetarCard({
  icao,
  icon: Icon,
  label,
  metar,
  decoded,
  issuedMs,
  taf,
}: MetarCardProps) {
  const { t, i18n } = useTranslation();
  // Matters only while there is a decoded report. Without one the raw text is shown whatever this
  // says, and there is no button to change it.
  const [isRawShown, setIsRawShown] = useState(false);
  return (
    <BriefingCard
      title={
        <span className="flex items-center gap-2">
          <Icon aria-hidden className="size-4 text-muted-foreground" />
          {label ? t('simbriefDialog.weather.icaoWithLabel', { icao, label }) : icao}
        </span>
      }
      badge={
        <span className="flex shrink-0 items-center gap-2 text-xs text-muted-foreground">
          {issuedMs !== null && formatRelativeTime(new Date(issuedMs), i18n.language)}
          <Badge variant="secondary">{t('simbriefDialog.weather.metar')}</Badge>
        </span>
      }
    >
      {decoded && (
        <>
          <DecodedMetar metar={decoded} />
          <button
            type="button"
            className="mt-2 text-xs text-primary underline-offset-4 hover:underline"
            onClick={() => setIsRawShown(!isRawShown)}
          >
            {t(isRawShown ? 'simbriefDialog.weather.hideRaw' : 'simbriefDialog.weather.showRaw')}
          </button>
        </>
      )}
      {(isRawShown || !decoded) && (
        <RawReport>{metar || t('simbriefDialog.noMetarAvailable')}</RawReport>
      )}
      {taf && (
        <div className="mt-3">
          <Badge variant="secondary">{t('simbriefDialog.weather.taf')}</Badge>
          <RawReport>{taf}</RawReport>
        </div>
      )}
    </BriefingCard>
  );
}

/**
 * Keeps the line breaks of the report and lets its text be selected for copying. It serves both
 * the raw report and the forecast.
 */
const RawReport = ({ children }: { children: string }) => (
  <p className="identifier mt-1.5 rounded-sm bg-muted/60 px-2.5 py-1.5 text-xs whitespace-pre-wrap select-text">
    {children}
  </p>
);

/**
 * Formats all values before drawing, so that each tile needs only an id, an icon and a finished
 * text.
 */
function DecodedMetar({ metar }: { metar: IMetar }) {
  const { t } = useTranslation();
  const { wind, visibility, cavok, temperature, altimeter } = metar;
  // An empty result leaves out the line below the tiles.
  const conditions = formatWeatherConditions(metar.weatherConditions);
  // Each id is both the React key and the end of a translation key, so a new tile needs a text
  // under simbriefDialog.weather. The grid below has five column widths in this same order, which
  // must change along with the list. The temperature is compared with undefined because 0 degrees
  // is a real reading, not a missing one.
  const tiles: [id: 'wind' | 'visibility' | 'ceiling' | 'temp' | 'qnh', LucideIcon, string][] = [
    ['wind', WindIcon, formatMetarWind(wind)],
    ['visibility', Eye, formatVisibility(visibility, cavok)],
    ['ceiling', Cloud, formatClouds(metar)],
    ['temp', Thermometer, temperature === undefined ? MISSING : formatTemperature(temperature)],
    ['qnh', Gauge, formatAltimeter(altimeter)],
  ];
  return (
    <>
      <div className="grid grid-cols-[1.35fr_1.15fr_1.1fr_0.9fr_1.1fr] gap-1.5">
        {tiles.map(([id, Icon, value]) => (
          <div
            key={id}
            title={t(`simbriefDialog.weather.${id}`)}
            className="min-w-0 rounded-sm bg-muted/60 p-1.5"
          >
            <div className="truncate font-semibold">{value}</div>
            <div className="flex items-center gap-1 text-2xs text-muted-foreground">
              <Icon aria-hidden className="size-3 shrink-0" />
              <span className="truncate">{t(`simbriefDialog.weather.${id}`)}</span>
            </div>
          </div>
        ))}
      </div>
      {conditions && (
        <p className="mt-2 flex items-center gap-2 font-medium">
          <CloudRain aria-hidden className="size-4 text-muted-foreground" />
          <span className="identifier">{conditions}</span>
        </p>
      )}
    </>
  );
}
