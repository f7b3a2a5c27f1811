import { CloudQuantity, DistanceUnit, type IMetar } from 'metar-taf-parser';
import { METRES_PER_STATUTE_MILE } from '../statuteMiles';

export type FlightCategory = 'VFR' | 'MVFR' | 'IFR' | 'LIFR';

/** What ceiling and visibility allow. What a report leaves out does not count against it. */
export function flightCategory(metar: IMetar): FlightCategory {
  const ceilingFt = ceilingOf(metar);
  const visibilitySm = visibilityOf(metar);
  if (ceilingFt < 500 || visibilitySm < 1) return 'LIFR';
  if (ceilingFt < 1000 || visibilitySm < 3) return 'IFR';
  if (ceilingFt <= 3000 || visibilitySm <= 5) return 'MVFR';
  return 'VFR';
}

function ceilingOf({ clouds, verticalVisibility = Number.POSITIVE_INFINITY }: IMetar): number {
  const layers = clouds
    .filter(({ quantity }) => quantity === CloudQuantity.BKN || quantity === CloudQuantity.OVC)
    .map(({ height = Number.POSITIVE_INFINITY }) => height);
  return Math.min(verticalVisibility, ...layers);
}

function visibilityOf({ visibility }: IMetar): number {
  if (!visibility) return Number.POSITIVE_INFINITY;
  const { value, unit } = visibility;
  return unit === DistanceUnit.StatuteMiles ? value : value / METRES_PER_STATUTE_MILE;
}
