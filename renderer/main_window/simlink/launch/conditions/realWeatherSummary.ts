import { formatGrouped } from '@app/units/formatNumber';
import { formatMetarWind } from '@app/weather/metar/metarFormats';
import type { SkyCondition } from '@app/weather/metar/skyCondition';
import { skyConditionOf } from '@app/weather/metar/skyCondition';
import type { IMetar } from 'metar-taf-parser';

/** An airport's weather report in a line, as far as its instruments told. */
export function realWeatherSummary(
  metar: IMetar,
  skyText: (condition: SkyCondition) => string,
): string {
  const sky = skyConditionOf(metar);
  return [
    ...(sky ? [skyText(sky)] : []),
    ...(metar.wind ? [formatMetarWind(metar.wind, { verbose: true })] : []),
    ...(metar.temperature === undefined ? [] : [`${formatGrouped(metar.temperature)} °C`]),
  ].join(', ');
}
