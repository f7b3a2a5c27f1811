import { CloudQuantity, Descriptive, type IMetar, Phenomenon } from 'metar-taf-parser';
import { RAIN, SNOW, weatherAtField } from './weatherAtField';

export type SkyCondition =
  | 'thunderstorm'
  | 'snow'
  | 'rain'
  | 'drizzle'
  | 'fog'
  | 'overcast'
  | 'cloudy'
  | 'partlyCloudy'
  | 'clear';

/** Worst first: the first condition with a code in the report is the one that counts. */
const WEATHER: [SkyCondition, string[]][] = [
  ['thunderstorm', [Descriptive.THUNDERSTORM, Phenomenon.THUNDERSTORM]],
  ['snow', SNOW],
  ['rain', RAIN],
  ['drizzle', [Phenomenon.DRIZZLE]],
  ['fog', [Phenomenon.FOG, Phenomenon.MIST]],
];
const COVER: [SkyCondition, CloudQuantity[]][] = [
  ['overcast', [CloudQuantity.OVC]],
  ['cloudy', [CloudQuantity.BKN]],
  ['partlyCloudy', [CloudQuantity.SCT, CloudQuantity.FEW]],
];

/** One word for the sky over an airport; null where the report has none. */
export function skyConditionOf(metar: IMetar): SkyCondition | null {
  const { clouds } = metar;
  const { has, isNone } = weatherAtField(metar);
  const weather = WEATHER.find(([, codes]) => has(codes));
  const cover = COVER.find(([, amounts]) =>
    clouds.some((cloud) => amounts.includes(cloud.quantity)),
  );
  // No cloud over a dust storm or in haze is no clear sky.
  const isClear = clouds.length > 0 && isNone;
  return (weather ?? cover)?.[0] ?? (isClear ? 'clear' : null);
}
