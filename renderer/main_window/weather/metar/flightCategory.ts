import { DistanceUnit, type IMetar } from 'metar-taf-parser';
import { ceilingFtOf } from './clouds';

export type FlightCategory = 'VFR' | 'MVFR' | 'IFR' | 'LIFR';

/** What ceiling and visibility allow; null where the report leaves that open. */
export function flightCategory(metar: IMetar): FlightCategory | null {
  const ceilingFt = ceilingFtOf(metar);
  const visibilitySm = visibilityOf(metar);
  // Whatever the other one is, it gets no worse.
  if ((ceilingFt ?? 500) < 500 || (visibilitySm ?? 1) < 1) return 'LIFR';
  if (ceilingFt === null || visibilitySm === null) return null;
  if (ceilingFt < 1000 || visibilitySm < 3) return 'IFR';
  if (ceilingFt <= 3000 || visibilitySm <= 5) return 'MVFR';
  return 'VFR';
}

/** Stations that report in metres write a mile as 1600, and three as 4800. */
const METRES_PER_MILE = 1600;

function visibilityOf({ visibility }: IMetar): number | null {
  if (!visibility) return null;
  const { value, unit } = visibility;
  return unit === DistanceUnit.StatuteMiles ? value : value / METRES_PER_MILE;
}
