import { unitConstants } from '@common/units/unitConstants';
import { CloudQuantity, type IMetar, type IWind, parseMetar, SpeedUnit } from 'metar-taf-parser';

const KNOTS_PER_UNIT: Record<SpeedUnit, number> = {
  [SpeedUnit.Knot]: 1,
  [SpeedUnit.MetersPerSecond]: unitConstants.knotsPerMetrePerSecond,
  [SpeedUnit.KilometersPerHour]: 1000 / unitConstants.metresPerNm,
};

const AFTERTHOUGHTS = /(?:(?<=\s[QA]\d{4})|\s(?:RMK|NOSIG|TEMPO|BECMG|FM\d*))\s.*/s;

/** What comes after the pressure, trends and remarks are not the weather of the moment. */
export const withoutAfterthoughts = (report: string): string => report.replace(AFTERTHOUGHTS, '');

/** No report is half as long. */
const LONGEST_REPORT = 2000;

/** The parser loses a cloud's height of zero: it reads this one in its place. */
const ON_THE_GROUND = { written: '999', heightFt: 99_900 };

/** The parser wants a dew point too. */
const TEMPERATURE_ALONE = /\s(M?)(\d\d)\/(?:\/\/)?\s/;

/** The spellings that the parser doesn't know, and those that it does. */
const SPELLINGS: [RegExp, string][] = [
  [/(?<=\d)KMH\b/, SpeedUnit.KilometersPerHour],
  // Of a hurricane's 105 knots it would make 10: rather no wind than that.
  [/(?<=\s(?:\d{3}|VRB))\d{3}(?:G\d+)?KT(?=\s)/, '//KT'],
  [/(?<=\s)[MP](?=\d{4}\s)/, ''],
  [/(?<=\s)\d\dKM(?=\s)/, '9999'],
  [/(?<=\s)(?:CLR|NCD)(?=\s)/, CloudQuantity.NSC],
  [/(?<=\s)CAVOK(?=\s)/, `CAVOK ${CloudQuantity.NSC}`],
  [/(?<=\s\d{4})M(?=\s)/, ''],
  // The same pressure in inches, as Pakistan adds it.
  [/(?<=\sQ\d{4})\/\d\d\.\d\d(?=\s)/, ''],
  [/(?<=\s(?:FEW|SCT|BKN|OVC))000/g, ON_THE_GROUND.written],
];

/**
 * The weather of the moment in a report, with its wind in whole knots, whatever unit it was given in.
 * It has no clouds only where it doesn't know them: a clear sky is one of them. Null when unreadable,
 * and for a report that says that there is none.
 */
export function parseMetarReport(report: string): IMetar | null {
  // The parser takes minutes for long remarks, and seconds for whatever else a service may send.
  const current = `${withoutAfterthoughts(report.slice(0, LONGEST_REPORT))} `;
  try {
    const metar = parseMetar(
      SPELLINGS.reduce((text, [spelling, known]) => text.replace(spelling, known), current).trim(),
    );
    if (metar.nil) return null;
    const clouds = metar.clouds.map((cloud) =>
      cloud.height === ON_THE_GROUND.heightFt ? { ...cloud, height: 0 } : cloud,
    );
    return {
      ...metar,
      clouds,
      temperature: metar.temperature ?? temperatureAlone(current),
      ...(metar.wind && { wind: windInKnots(metar.wind) }),
    };
  } catch {
    return null;
  }
}

function temperatureAlone(report: string): number | undefined {
  const [, minus, degrees] = TEMPERATURE_ALONE.exec(report) ?? [];
  return degrees ? Number(degrees) * (minus ? -1 : 1) : undefined;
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
