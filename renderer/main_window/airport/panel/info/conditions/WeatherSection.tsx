/*
 * Shows the decoded weather report, a notice where there is none, and the runways in use.
 * WeatherSection chooses between these from its props and fetches nothing itself. Conditions turns
 * the report into labelled rows, leaving the wording of most values to the shared METAR
 * formatters.
 */
import { formatGrouped } from '@app/units/formatNumber';
import {
  formatAltimeter,
  formatClouds,
  formatMetarWind,
  formatVisibility,
  formatWeatherConditions,
} from '@app/weather/metar/metarFormats';
import type { IMetar } from 'metar-taf-parser';
import { useTranslation } from 'react-i18next';
import { InfoRow } from '../InfoRow';
import { ActiveRunwayLine } from './ActiveRunwayLine';
import type { ActiveRunway } from './activeRunway';

interface WeatherSectionProps {
  metar: IMetar | undefined;
  /** The weather service doesn't answer. */
  isSilent: boolean;
  active: ActiveRunway | null;
  atisLetter: string | null;
}

/** The current conditions and the runways in use. */
export function WeatherSection({ metar, isSilent, active, atisLetter }: WeatherSectionProps) {
  const { t } = useTranslation();
  // Without a report, a silent service always brings up the error notice, even when the runways
  // are known. If the service answers but has no report, the notice appears only when there is no
  // active runway either; otherwise the runway line stands alone.
  return (
    <>
      {metar && <Conditions metar={metar} />}
      {!metar && (isSilent || !active) && (
        <div className="flex min-h-9 flex-1 flex-col items-center justify-center rounded-md bg-card text-center text-xs text-muted-foreground">
          <p>{t(isSilent ? 'explore.weather.error' : 'airportInfo.noWeather')}</p>
          {isSilent && <p>{t('explore.weather.triesAgain')}</p>}
        </div>
      )}
      {active && <ActiveRunwayLine active={active} atisLetter={atisLetter} />}
    </>
  );
}

const VERBOSE = { verbose: true };

/**
 * Tests for undefined and not for a falsy value, because 0 degrees is a real reading; a missing
 * one becomes a dash.
 */
const degrees = (celsius: number | undefined): string =>
  celsius === undefined ? '—' : formatGrouped(celsius);

function Conditions({ metar }: { metar: IMetar }) {
  const { t } = useTranslation();
  // CAVOK takes the place of the visibility group in a METAR, so the flag goes to the formatter
  // along with the visibility.
  const { wind, visibility, cavok, altimeter } = metar;
  // When this comes out empty its row is left out, while the other rows stand in every report.
  const phenomena = formatWeatherConditions(metar.weatherConditions, ', ');
  return (
    <dl className="mb-1 rounded-md border bg-card px-2.5 py-1.5">
      <InfoRow label={t('airportInfo.conditions.wind')} value={formatMetarWind(wind, VERBOSE)} />
      <InfoRow
        label={t('airportInfo.conditions.visibility')}
        value={formatVisibility(visibility, cavok, VERBOSE)}
      />
      <InfoRow label={t('airportInfo.conditions.ceiling')} value={formatClouds(metar, VERBOSE)} />
      <InfoRow
        label={t('airportInfo.conditions.qnh')}
        value={formatAltimeter(altimeter, VERBOSE)}
      />
      <InfoRow
        label={t('airportInfo.conditions.tempDew')}
        value={t('airportInfo.conditions.tempDewValue', {
          temp: degrees(metar.temperature),
          dew: degrees(metar.dewPoint),
        })}
      />
      {phenomena && <InfoRow label={t('airportInfo.conditions.phenomena')} value={phenomena} />}
    </dl>
  );
}
