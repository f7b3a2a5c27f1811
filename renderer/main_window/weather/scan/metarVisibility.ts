import { DistanceUnit, ValueIndicator, type Visibility } from 'metar-taf-parser';
import { readVisibility, visibilityMetres } from '../metar/visibility';
import { formatStatuteMiles } from '../statuteMiles';

export interface MetarVisibility {
  metres: number;
  /** Such as "1 1/2SM", "<1/4SM" or "0800m". */
  label: string;
}

/** The first visibility among the words of a report that follow its time. */
export function parseMetarVisibility(body: readonly string[]): MetarVisibility | null {
  // Four digits right after the time are something else, gone wrong.
  const visibility = readVisibility(body);
  return visibility
    ? { metres: visibilityMetres(visibility), label: visibilityLabel(visibility) }
    : null;
}

function visibilityLabel({ value, unit, indicator }: Visibility): string {
  const sign = indicator === ValueIndicator.LessThan ? '<' : '';
  if (unit === DistanceUnit.StatuteMiles) return `${sign}${formatStatuteMiles(value)}SM`;
  return value < 10_000 ? `${sign}${String(value).padStart(4, '0')}m` : `${value / 1000}KM`;
}
