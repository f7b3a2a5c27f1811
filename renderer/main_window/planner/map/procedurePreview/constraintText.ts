/*
 * Turns what a leg asks for into label text, altitude above speed. A null altitude or a speed of
 * null or 0 leaves no line, so the text may be empty.
 */
import { FLIGHT_LEVELS_FROM_FT, flightLevelText } from '@common/nav/flightLevel';
import type { ProcedureAltitude, ProcedureLeg } from '@common/nav/procedures';

/** The altitude and the speed that a procedure asks for at a fix, a line each. */
export const constraintText = ({ altitude, speed }: Pick<ProcedureLeg, 'altitude' | 'speed'>) =>
  [altitude && altitudeText(altitude), speed && `${speed}KT`].filter(Boolean).join('\n');

function altitudeText({
  descriptor,
  altitude1,
  altitude2,
  isFlightLevel,
}: ProcedureAltitude): string {
  const level = (ft: number) =>
    isFlightLevel || ft >= FLIGHT_LEVELS_FROM_FT ? flightLevelText(ft) : `${ft}'`;
  switch (descriptor) {
    case '+':
      return `↑${level(altitude1)}`;
    case '-':
      return `↓${level(altitude1)}`;
    // The lower altitude is the second one: 15000 and 12000 as flight levels read FL120-FL150. A
    // null one is dropped.
    case 'B':
      return [altitude2, altitude1]
        .filter((ft) => ft !== null)
        .map(level)
        .join('-');
    default:
      return level(altitude1);
  }
}
