import { unitConstants } from '@common/units/unitConstants';
import { type IMetar, type IWind, parseMetar, SpeedUnit } from 'metar-taf-parser';
import { readSky } from './clouds';
import { readVisibility } from './visibility';

const KNOTS_PER_UNIT: Record<string, number> = {
  KT: 1,
  MPS: unitConstants.knotsPerMetrePerSecond,
  KMH: 1000 / unitConstants.metresPerNm,
};

/** Such as 27015G25KT or VRB02MPS, and 280105KT or 280P99KT in a hurricane. */
const WIND = /\s(\d{3}|VRB)(P?\d{2,3})(?:G(P?\d{2,3}))?(KT|MPS|KMH)(?!\S)/;

const AFTERTHOUGHTS = /(?:(?<=\s[QA]\d{4})|\s(?:RMK|NOSIG|TEMPO|BECMG|FM\d*))\s.*/s;

/** What comes after the pressure, trends and remarks are not the weather of the moment. */
export const withoutAfterthoughts = (report: string): string => report.replace(AFTERTHOUGHTS, '');

/** No report is half as long. */
const LONGEST_REPORT = 2000;

/** The parser wants a dew point too. */
const TEMPERATURE_ALONE = /\s(M?)(\d\d)\/(?:\/\/)?\s/;

/** The spellings that the parser doesn't know, and those that it does. */
const SPELLINGS: [RegExp, string][] = [
  // It gives up where these vary, but are not known themselves. Both are read without it.
  [/(?<=\s)(?:\d{3}V\d{3}|\d{4}[NS]?[EW]?)(?=\s)/g, ''],
  // The same pressure in inches, as Pakistan adds it.
  [/(?<=\sQ\d{4})\/A?\d\d\.?\d\d(?=\s)/, ''],
];

/**
 * The weather of the moment in a report, with its wind in whole knots. Null when unreadable, and for a
 * report that says that there is none.
 */
export function parseMetarReport(report: string): IMetar | null {
  // The parser takes minutes for long remarks, and seconds for whatever else a service may send.
  const current = `${withoutAfterthoughts(report.slice(0, LONGEST_REPORT))} `;
  try {
    const metar = parseMetar(
      SPELLINGS.reduce((text, [spelling, known]) => text.replace(spelling, known), current).trim(),
    );
    if (metar.nil) return null;
    const words = current.split(/\s+/);
    return {
      ...metar,
      ...readSky(words),
      temperature: metar.temperature ?? temperatureAlone(current),
      wind: readWind(current),
      visibility: metar.cavok ? metar.visibility : readVisibility(words),
    };
  } catch {
    return null;
  }
}

function temperatureAlone(report: string): number | undefined {
  const [, minus, degrees] = TEMPERATURE_ALONE.exec(report) ?? [];
  return degrees ? Number(degrees) * (minus ? -1 : 1) : undefined;
}

/** In whole knots, whatever unit it was given in. The parser knows no speeds of three figures. */
export function readWind(report: string): IWind | undefined {
  const [, direction, speed, gust, unit = ''] = WIND.exec(report) ?? [];
  if (!direction || !speed) return undefined;
  const toKnots = (figures: string) => {
    // "P99" is 100 or more.
    const value = figures.startsWith('P') ? Number(figures.slice(1)) + 1 : Number(figures);
    return Math.round(value * (KNOTS_PER_UNIT[unit] ?? 1));
  };
  return {
    direction,
    degrees: direction === 'VRB' ? undefined : Number(direction),
    speed: toKnots(speed),
    gust: gust ? toKnots(gust) : undefined,
    unit: SpeedUnit.Knot,
  };
}
