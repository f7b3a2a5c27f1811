/*
 * Puts sky, wind and temperature into one line, in that order, and leaves out what the report
 * lacks.
 */
import { formatTemperature } from '@app/units/formatNumber';
import { formatMetarWind } from '@app/weather/metar/metarFormats';
import { skyConditionOf } from '@app/weather/metar/skyCondition';
import type { TFunction } from 'i18next';
import type { IMetar } from 'metar-taf-parser';

/** An airport's weather report in a line, as far as its instruments told. */
export function realWeatherSummary(metar: IMetar, t: TFunction): string {
  const sky = skyConditionOf(metar);
  // Temperature is compared with undefined because 0 degrees is a reading too, which a truth test
  // would drop.
  return [
    ...(sky ? [t(`launcher.weather.sky.${sky}`)] : []),
    ...(metar.wind ? [formatMetarWind(metar.wind, { verbose: true })] : []),
    ...(metar.temperature === undefined ? [] : [formatTemperature(metar.temperature)]),
  ].join(t('common.comma'));
}
