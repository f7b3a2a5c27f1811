/*
 * Turns the lit lines and illuminated windsocks of an airport into single lights with a colour and
 * a position. The style table decides which lighting codes shine and how densely, and
 * lightsAlongLine then walks each line piece by piece.
 */
import type { AirportData, AirportLinearFeature } from '@common/airports/airportData';
import { LightingLineType } from '@common/airports/aptCodes';
import { straightLine } from '../model/straightLine';
import type { AirfieldLight } from './airfieldLight';

/** Strings of lights of any other type stay dark. */
export const lightingLineStyles: ReadonlyMap<
  number,
  Pick<AirfieldLight, 'color'> & { spacingM: number }
> = new Map([
  [LightingLineType.GREEN_BIDIRECTIONAL_LIGHTS, { color: 'green', spacingM: 15 }],
  [LightingLineType.GREEN_UNIDIRECTIONAL_LIGHTS, { color: 'green', spacingM: 15 }],
  [LightingLineType.BLUE_OMNIDIRECTIONAL_LIGHTS, { color: 'blue', spacingM: 30 }],
  [LightingLineType.RED_OMNIDIRECTIONAL_LIGHTS, { color: 'red', spacingM: 3 }],
]);

const WINDSOCK_SIZE = 3;

export const taxiwayLights = ({ linearFeatures, windsocks }: AirportData): AirfieldLight[] => [
  ...linearFeatures.flatMap(lightsAlongLine),
  ...windsocks
    .filter(({ illuminated }) => illuminated)
    .map(({ longitude, latitude }): AirfieldLight => {
      return { color: 'white', size: WINDSOCK_SIZE, position: [longitude, latitude] };
    }),
];

/** Evenly spaced from the line's start to its end, through every curve. */
export function lightsAlongLine({
  lighting_line_type,
  coordinates,
}: AirportLinearFeature): AirfieldLight[] {
  const style = lightingLineStyles.get(lighting_line_type);
  if (!style) return [];
  const { color, spacingM } = style;
  const lights: AirfieldLight[] = [];
  // Metres from the start of the current piece to the next light. At 0, the first light stands on
  // the line's first point.
  let nextM = 0;
  for (const [index, to] of coordinates.entries()) {
    const from = coordinates[index - 1];
    if (!from) continue;
    const { lengthM, pointAt } = straightLine(from, to);
    if (lengthM === 0) continue;
    for (; nextM <= lengthM; nextM += spacingM) lights.push({ color, position: pointAt(nextM) });
    // What is left of the gap carries over to the next piece. With 15 m spacing, a piece of 40 m
    // gets lights at 0, 15 and 30; 45 - 40 = 5, so the next piece starts with one at 5 m.
    nextM -= lengthM;
  }
  return lights;
}
