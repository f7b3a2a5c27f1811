/*
 * Produces the airspace file in OpenAir text. Each airport with an instrument runway gets a
 * control zone and a terminal area above it, both circles around the airport's position; fixed
 * restricted areas follow. Every design then becomes one block of lines. The circle helper also
 * serves the controllers, whose areas are drawn with it.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AirspaceClass } from '@common/nav/airspace';
import type { AirfieldDesign } from '../airfields/design';
import { instrumentRunways } from './instrumentRunways';

/**
 * The limits are finished OpenAir text, such as "SFC" or "FL195", and are written unchanged.
 */
interface AirspaceDesign {
  class: AirspaceClass;
  name: string;
  lower: string;
  upper: string;
  ring: Position[];
}

const CIRCLE_STEPS = 36;

/**
 * Bearings run clockwise from north in steps of 10 degrees, from 0 to 350. The ring stays open:
 * the first point is not repeated at the end.
 */
export const circle = (centre: Position, radiusNm: number): Position[] =>
  Array.from({ length: CIRCLE_STEPS }, (_, step) =>
    destinationPoint(centre, (step * 360) / CIRCLE_STEPS, radiusNm),
  );

const RESTRICTED: AirspaceDesign[] = [
  {
    class: 'R',
    name: 'EKR 48 OKSHEDE',
    lower: 'SFC',
    upper: 'FL150',
    ring: [
      { latitude: 56.08, longitude: 8.35 },
      { latitude: 56.21, longitude: 8.78 },
      { latitude: 56.02, longitude: 8.93 },
      { latitude: 55.9, longitude: 8.52 },
    ],
  },
  {
    class: 'Q',
    name: 'ESD 140 KARLSKÄR',
    lower: 'SFC',
    upper: 'FL280',
    ring: circle({ latitude: 58.05, longitude: 17.85 }, 14),
  },
];

/** Control zones and areas around the larger airports, and where nobody should fly. */
export function airspaceFile(airports: readonly AirfieldDesign[]): string {
  const controlled = airports.flatMap((airport): AirspaceDesign[] => {
    // Airports without an instrument runway get no controlled airspace. For the others the zone
    // ends at 2000 feet, exactly where the area begins, so the two neither overlap nor leave a
    // gap.
    if (instrumentRunways(airport).length === 0) return [];
    const city = String(airport.metadata.city).toUpperCase();
    return [
      {
        class: 'CTR',
        name: `${city} CTR`,
        lower: 'SFC',
        upper: '2000 MSL',
        ring: circle(airport.position, 8),
      },
      {
        class: 'TMA',
        name: `${city} TMA`,
        lower: '2000 MSL',
        upper: 'FL195',
        ring: circle(airport.position, 28),
      },
    ];
  });
  return [...controlled, ...RESTRICTED].map(openAirBlock).join('\n');
}

/**
 * The empty last element ends the block with a line break, and joining the blocks then leaves a
 * blank line between them.
 */
function openAirBlock({ class: letters, name, upper, lower, ring }: AirspaceDesign): string {
  const points = ring.map(
    ({ latitude, longitude }) =>
      `DP ${degreesText(latitude, ['N', 'S'])} ${degreesText(longitude, ['E', 'W'])}`,
  );
  return [`AC ${letters}`, `AN ${name}`, `AH ${upper}`, `AL ${lower}`, ...points, ''].join('\n');
}

/**
 * Rounding to whole seconds comes first, so that a value just below a full minute carries over
 * instead of showing 60 seconds. For example, 56.08 degrees is 201888 seconds and becomes
 * "56:04:48 N".
 */
function degreesText(degrees: number, [positive, negative]: [string, string]): string {
  const seconds = Math.round(Math.abs(degrees) * 3600);
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  const text = parts.map((part) => String(part).padStart(2, '0')).join(':');
  return `${text} ${degrees >= 0 ? positive : negative}`;
}
