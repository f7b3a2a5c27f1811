/*
 * Reads one line of METAR text into the weather categories and figures that a scan filters and
 * sorts by. What withoutAfterthoughts leaves of the trimmed line is split into station, time and
 * body; the body's words give the visibility, sky and weather, while the wind is read from the
 * uncut remainder as a whole. Categories named by weather words come first, then those that follow
 * from limits, and 'clear' last, because it needs a list that is still empty.
 */
import type { WeatherCategory } from '@common/weather/weatherCategories';
import { ceilingFtOf, isClearSky, readSky } from '../metar/clouds';
import { metarAgeMinutes } from '../metar/metarTime';
import { readWind, withoutAfterthoughts } from '../metar/parseMetarReport';
import { SNOW } from '../metar/weatherAtField';
import { parseMetarVisibility } from './metarVisibility';

export interface MetarCategories {
  icao: string;
  /** As written, such as 011350Z. */
  issued: string;
  /** Negative when the report is ahead of the clock. */
  ageMinutes: number;
  /**
   * The whole line without outer blanks, including what was cut off before the categories were
   * read.
   */
  raw: string;
  categories: WeatherCategory[];
  visibilityMetres: number | null;
  visibilityLabel: string | null;
  ceilingFeet: number | null;
  /** The words that name weather, such as -SHRA. */
  phenomena: string[];
  gustKt: number | null;
}

const LOW_VISIBILITY_M = 1500;
const LOW_CEILING_FT = 500;
const UNLIMITED_VISIBILITY_M = 9999;
const STRONG_WIND_KT = 25;

/**
 * A word of weather: how strong or near, how it comes, and what it is, of which there may be several.
 * What begins with RE is over.
 */
const WEATHER =
  /^(\+|-|VC)?((?:MI|BC|PR|DR|BL|SH|TS|FZ)*)((?:DZ|RA|SN|SG|IC|PL|GR|GS|UP|BR|FG|FU|VA|DU|SA|HZ|PY|PO|SQ|FC|SS|DS)*)$/;

interface WeatherWord {
  isHeavy: boolean;
  has: (...codes: string[]) => boolean;
}

/**
 * The order here is the order in the result. A rule sees one word at a time, so FZ and RA make
 * 'freezing' only when written together, as in -FZRASN, which is 'snow' as well.
 */
const CATEGORIES_OF_WORD: [WeatherCategory, (word: WeatherWord) => boolean][] = [
  ['snow', ({ has }) => has(...SNOW)],
  ['fog', ({ has }) => has('FG')],
  ['heavyPrecipitation', ({ isHeavy, has }) => isHeavy && has('RA', 'DZ', 'SN', 'GR', 'GS', 'PL')],
  ['freezing', ({ has }) => has('FZ') && has('RA', 'DZ', 'FG')],
  ['thunderstorm', ({ has }) => has('TS')],
  ['severe', ({ has }) => has('GR', 'GS', 'SQ', 'FC')],
  ['dustSand', ({ has }) => has('DS', 'SS', 'PO', 'DU', 'SA')],
];

function categoriesOfWord(word: string): WeatherCategory[] {
  const [isWeather, strength, ...parts] = WEATHER.exec(word) ?? [];
  // Every part of the pattern is optional, so an empty word matches too; its match is '' and ends
  // here like no match at all.
  if (!isWeather) return [];
  // Cuts the joined codes into pairs: +TSRAGR gives TS, RA and GR. A sign that stands alone gives
  // none.
  const codes: string[] = parts.join('').match(/../g) ?? [];
  const read: WeatherWord = {
    isHeavy: strength === '+',
    has: (...wanted) => wanted.some((code) => codes.includes(code)),
  };
  return CATEGORIES_OF_WORD.filter(([, applies]) => applies(read)).map(([category]) => category);
}

const STATION = /^[A-Z][A-Z\d]{3}$/;
const TIME = /^\d{6}Z$/;

/** Sorts a report by the kinds of weather that it tells of; null for any other text. */
export function classifyMetar(report: string, now = Date.now()): MetarCategories | null {
  const raw = report.trim();
  const current = withoutAfterthoughts(raw);
  const [icao = '', issued = '', ...body] = current.split(/\s+/);
  if (!STATION.test(icao) || !TIME.test(issued) || body.length === 0) return null;

  // CAVOK comes without a figure, so it gets the least one that still allows 'clear'.
  const visibility = body.includes('CAVOK')
    ? { metres: UNLIMITED_VISIBILITY_M, label: 'CAVOK' }
    : parseMetarVisibility(body);
  const sky = readSky(body);
  const ceilingFt = ceilingFtOf(sky);
  const wind = readWind(current);

  const phenomena = body.filter((word) => categoriesOfWord(word).length > 0);
  const found = phenomena.flatMap(categoriesOfWord);
  // Going through the table rather than through the finds names a category once, however many
  // words lead to it: -SN and BLSN give one 'snow'.
  const categories = CATEGORIES_OF_WORD.map(([category]) => category).filter((category) =>
    found.includes(category),
  );
  if (visibility && visibility.metres <= LOW_VISIBILITY_M) categories.push('lowVisibility');
  if (ceilingFt !== null && ceilingFt <= LOW_CEILING_FT) categories.push('lowCeiling');
  // A gust alone is enough: 15 kt with gusts of 25 is strong.
  if (wind && Math.max(wind.speed, wind.gust ?? 0) >= STRONG_WIND_KT) categories.push('strongWind');
  const isUnlimited = visibility !== null && visibility.metres >= UNLIMITED_VISIBILITY_M;
  if (categories.length === 0 && isUnlimited && isClearSky(sky)) categories.push('clear');

  return {
    icao,
    issued,
    ageMinutes: metarAgeMinutes(issued, now),
    raw,
    categories,
    visibilityMetres: visibility?.metres ?? null,
    visibilityLabel: visibility?.label ?? null,
    ceilingFeet: Number.isFinite(ceilingFt) ? ceilingFt : null,
    phenomena,
    gustKt: wind?.gust ?? null,
  };
}
