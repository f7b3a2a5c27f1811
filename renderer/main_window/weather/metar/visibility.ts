import { unitConstants } from '@common/units/unitConstants';
import { DistanceUnit, ValueIndicator, type Visibility } from 'metar-taf-parser';

const INDICATORS: Record<string, ValueIndicator> = {
  M: ValueIndicator.LessThan,
  P: ValueIndicator.GreaterThan,
};

/** With NDV it is the same in all directions, with one of these the worst there is. */
const METRES = /^([MP]?)(\d{4})(?:M|NDV|[NS]?[EW]?)$/;
const KILOMETRES = /^(\d{1,2})KM$/;
/** Such as 10SM, P6SM for more, M1/4SM for less, or 1/2SM with the whole miles in the word before. */
const MILES = /^([MP]?)(\d+(?:\.\d+)?)(?:\/([1-9]\d*))?SM$/;

/** The first visibility among the words of a report that follow its first one. */
export function readVisibility(words: readonly string[]): Visibility | undefined {
  for (const [index, word] of words.entries()) {
    const [, sign = '', metres] = (index > 0 && METRES.exec(word)) || [];
    if (metres) return inMetres(Number(metres), INDICATORS[sign]);
    const [, kilometres] = KILOMETRES.exec(word) ?? [];
    if (kilometres) return inMetres(Number(kilometres) * 1000);
    const [, bound = '', miles, divisor] = MILES.exec(word) ?? [];
    if (!miles) continue;
    const wordBefore = words[index - 1] ?? '';
    const whole = divisor && /^\d{1,2}$/.test(wordBefore) ? Number(wordBefore) : 0;
    const value = whole + Number(miles) / Number(divisor ?? 1);
    return { value, unit: DistanceUnit.StatuteMiles, indicator: INDICATORS[bound] };
  }
}

const inMetres = (value: number, indicator?: ValueIndicator): Visibility => ({
  value,
  unit: DistanceUnit.Meters,
  indicator,
});

export const visibilityMetres = ({ value, unit }: Visibility): number =>
  unit === DistanceUnit.StatuteMiles ? value * unitConstants.metresPerStatuteMile : value;
