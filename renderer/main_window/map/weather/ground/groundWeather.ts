import { visibilityMetres } from '@app/weather/metar/visibility';
import { RAIN, SNOW, weatherAtField } from '@app/weather/metar/weatherAtField';
import { type IMetar, Phenomenon } from 'metar-taf-parser';

/** What a pilot at the airport would see. */
export interface GroundWeather {
  /** Null while it is calm or comes from all around. */
  windFromDeg: number | null;
  windKt: number;
  precip: 'none' | 'rain' | 'snow';
  /** From 0 to 1. */
  fog: number;
}

const FAIR: GroundWeather = { windFromDeg: null, windKt: 0, precip: 'none', fog: 0 };

const FOG = [Phenomenon.FOG, Phenomenon.MIST, Phenomenon.HAZE, Phenomenon.SMOKE];

/** Fog that a report names shows even where the visibility is good. */
const NAMED_FOG = 0.4;
/** Below the first the air is no longer clear, and at the other it can't get thicker. */
const FOG_VISIBILITY_M = { first: 6000, thickest: 800 };

const MIN_STREAK_WIND_KT = 4;

/** Whether the wind is strong enough to be seen. */
export const hasStreaks = ({ windFromDeg, windKt }: GroundWeather): boolean =>
  windFromDeg !== null && windKt >= MIN_STREAK_WIND_KT;

/** The wind of the report is in knots. */
export function groundWeatherFromMetar(metar: IMetar | null | undefined): GroundWeather {
  if (!metar) return FAIR;
  const windKt = Math.round(metar.wind?.speed ?? 0);
  const { has } = weatherAtField(metar);
  return {
    windFromDeg: windKt > 0 ? (metar.wind?.degrees ?? null) : null,
    windKt,
    precip: has(SNOW) ? 'snow' : has([...RAIN, Phenomenon.DRIZZLE]) ? 'rain' : 'none',
    fog: fogStrength(metar, has(FOG)),
  };
}

function fogStrength({ visibility, cavok }: IMetar, isNamed: boolean): number {
  const named = isNamed ? NAMED_FOG : 0;
  if (cavok || !visibility) return named;
  const { first, thickest } = FOG_VISIBILITY_M;
  return Math.min(1, Math.max(named, (first - visibilityMetres(visibility)) / (first - thickest)));
}
