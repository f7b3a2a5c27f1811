import { unitConstants } from '@common/units/unitConstants';
import { formatStatuteMiles } from '../statuteMiles';

export interface MetarVisibility {
  metres: number;
  /** Such as "1 1/2SM", "<1/4SM" or "0800m". */
  label: string;
}

/** The first visibility among the words of a report that follow its time. */
export function parseMetarVisibility(body: readonly string[]): MetarVisibility | null {
  for (const [index, token] of body.entries()) {
    // Four digits right after the time are something else, gone wrong. NDV: the same in all directions.
    const [, sign, metres] = (index > 0 && /^([MP]?)(\d{4})(?:M|NDV)?$/.exec(token)) || [];
    if (metres) return { metres: Number(metres), label: `${sign === 'M' ? '<' : ''}${metres}m` };
    const [, kilometres] = /^(\d\d)KM$/.exec(token) ?? [];
    if (kilometres) return { metres: Number(kilometres) * 1000, label: token };
    const inMiles = visibilityInMiles(token, body[index - 1]);
    if (inMiles) return inMiles;
  }
  return null;
}

/** Such as 10SM, P6SM for more, M1/4SM for less, or 1/2SM with the whole miles in the word before. */
function visibilityInMiles(token: string, wordBefore = ''): MetarVisibility | null {
  const [, sign, number, divisor] = /^([MP]?)(\d+(?:\.\d+)?)(?:\/([1-9]\d*))?SM$/.exec(token) ?? [];
  if (!number) return null;
  const whole = divisor && /^\d{1,2}$/.test(wordBefore) ? Number(wordBefore) : 0;
  const miles = whole + Number(number) / Number(divisor ?? 1);
  const label = `${sign === 'M' ? '<' : ''}${formatStatuteMiles(miles)}SM`;
  return { metres: miles * unitConstants.metresPerStatuteMile, label };
}
