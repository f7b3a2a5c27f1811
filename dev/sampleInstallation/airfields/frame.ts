/*
 * Turns metres right and ahead of an airfield's origin into a position, by rotation and then an
 * offset.
 */
import { degToRad } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import { offsetPosition } from '@common/geo/localFrame';
import type { Position } from '@common/geo/position';
import type { AirfieldDesign } from './design';
import type { Point } from './plane';

/** Lays the plane on which an airfield is designed onto the earth. */
export function placeOnEarth(
  { position, axisHeading }: Pick<AirfieldDesign, 'position' | 'axisHeading'>,
  [right, ahead]: Point,
): Position {
  // Headings run clockwise from north: with the axis at 90, 100 m ahead is 100 m east and 100 m
  // right is south.
  const sin = Math.sin(degToRad(axisHeading));
  const cos = Math.cos(degToRad(axisHeading));
  return offsetPosition(
    position,
    metresToNm(right * cos + ahead * sin),
    metresToNm(ahead * cos - right * sin),
  );
}
