import { unitConstants } from '@common/units/unitConstants';
import { type IMetar, type IWind, parseMetar, SpeedUnit } from 'metar-taf-parser';

const KNOTS_PER_UNIT: Record<SpeedUnit, number> = {
  [SpeedUnit.Knot]: 1,
  [SpeedUnit.MetersPerSecond]: unitConstants.knotsPerMetrePerSecond,
  [SpeedUnit.KilometersPerHour]: 1000 / unitConstants.metresPerNm,
};

/** A report with its wind in whole knots, whatever unit it was given in; null when unreadable. */
export function parseMetarReport(report: string): IMetar | null {
  try {
    // The parser takes a wind in KMH, as reports write it, for one in knots.
    const metar = parseMetar(report.replace(/(?<=\d)KMH\b/, SpeedUnit.KilometersPerHour));
    return metar.wind ? { ...metar, wind: windInKnots(metar.wind) } : metar;
  } catch {
    return null;
  }
}

function windInKnots(wind: IWind): IWind {
  const toKnots = (speed: number) => Math.round(speed * KNOTS_PER_UNIT[wind.unit]);
  return {
    ...wind,
    speed: toKnots(wind.speed),
    gust: wind.gust && toKnots(wind.gust),
    unit: SpeedUnit.Knot,
  };
}
