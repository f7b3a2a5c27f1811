import { type IMetar, Intensity, Phenomenon } from 'metar-taf-parser';

export const SNOW = [
  Phenomenon.SNOW,
  Phenomenon.SNOW_GRAINS,
  Phenomenon.ICE_CRYSTALS,
  Phenomenon.ICE_PELLETS,
];
/** Hail comes with it, mostly in summer. */
export const RAIN = [
  Phenomenon.RAIN,
  Phenomenon.HAIL,
  Phenomenon.SMALL_HAIL,
  Phenomenon.UNKNOW_PRECIPITATION,
];

/** Finds codes in the weather at the airport itself: what is in its vicinity is not seen there. */
export function weatherAtField({ weatherConditions }: IMetar) {
  const codes: (string | undefined)[] = weatherConditions
    .filter(({ intensity }) => intensity !== Intensity.IN_VICINITY)
    .flatMap(({ descriptive, phenomenons }) => [descriptive, ...phenomenons]);
  return {
    isNone: codes.length === 0,
    has: (wanted: readonly string[]) => wanted.some((code) => codes.includes(code)),
  };
}
