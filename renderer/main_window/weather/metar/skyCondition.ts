import { CloudQuantity, Descriptive, type IMetar, Phenomenon } from 'metar-taf-parser';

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
  ['snow', [Phenomenon.SNOW, Phenomenon.SNOW_GRAINS, Phenomenon.ICE_PELLETS]],
  ['rain', [Phenomenon.RAIN, Descriptive.SHOWERS]],
  ['drizzle', [Phenomenon.DRIZZLE]],
  ['fog', [Phenomenon.FOG, Phenomenon.MIST]],
];
const COVER: [SkyCondition, CloudQuantity[]][] = [
  ['overcast', [CloudQuantity.OVC]],
  ['cloudy', [CloudQuantity.BKN]],
  ['partlyCloudy', [CloudQuantity.SCT, CloudQuantity.FEW]],
];

/** One word for the sky over an airport; null where the report has none. */
export function skyConditionOf({ weatherConditions, clouds }: IMetar): SkyCondition | null {
  const codes: (string | undefined)[] = weatherConditions.flatMap(
    ({ descriptive, phenomenons }) => [descriptive, ...phenomenons],
  );
  const weather = WEATHER.find(([, worst]) => worst.some((code) => codes.includes(code)));
  const cover = COVER.find(([, amounts]) =>
    clouds.some((cloud) => amounts.includes(cloud.quantity)),
  );
  // No cloud over a dust storm or in haze is no clear sky.
  const isClear = clouds.length > 0 && weatherConditions.length === 0;
  return (weather ?? cover)?.[0] ?? (isClear ? 'clear' : null);
}
