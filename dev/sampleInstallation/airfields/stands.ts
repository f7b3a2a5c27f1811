import { radToDeg } from '@common/geo/greatCircle';
import type { ApronDesign, StandDesign } from './design';
import { Paint } from './markings';
import type { PathNode } from './pavement';
import { directionTo, distance, leftOf, type Point, plus, times } from './plane';

export interface StandRow extends Pick<StandDesign, 'type' | 'aircraft' | 'size' | 'operation'> {
  /** The taxilane in front of the stands, between the first and the last of them. */
  lane: readonly [Point, Point];
  side: 'left' | 'right';
  /** From the taxilane to where the aircraft stands. */
  depthM: number;
  spacingM: number;
  /** From the taxilane to the end of the pavement behind the stands. */
  apronM: number;
  nameOf: (number: number) => string;
  /** Handed out in turn. */
  airlines?: string[];
}

const LEAD_IN_RADIUS_M = 22;
const APRON_FRONT_M = 34;
const APRON_MARGIN_M = 28;
const APRON_SURFACE = 24;

/** Stands side by side along a taxilane, nose away from it, with their painted lines. */
export function standRow(design: StandRow): {
  stands: StandDesign[];
  markings: PathNode[][];
  apron: ApronDesign;
} {
  const { lane, side, depthM, spacingM, apronM, nameOf, airlines, ...stand } = design;
  const [start, end] = lane;
  const ahead = directionTo(start, end);
  const inward = times(leftOf(ahead), side === 'left' ? 1 : -1);
  const from = (metresAlong: number, metresIn: number) =>
    plus(start, plus(times(ahead, metresAlong), times(inward, metresIn)));
  const length = distance(start, end);
  const count = Math.floor(length / spacingM + 0.01);
  const centres = Array.from({ length: count }, (_, index) => (index + 0.5) * spacingM);

  return {
    stands: centres.map((centre, index) => ({
      ...stand,
      name: nameOf(index + 1),
      at: from(centre, depthM),
      facing: radToDeg(Math.atan2(inward[0], inward[1])),
      ...(airlines && { airlines: [airlines[index % airlines.length] ?? ''] }),
    })),
    markings: [
      ...centres.map((centre): PathNode[] => [
        {
          point: from(centre - LEAD_IN_RADIUS_M, 0),
          control: from(centre, 0),
          paint: Paint.centreLine,
        },
        { point: from(centre, LEAD_IN_RADIUS_M), paint: Paint.centreLine },
        { point: from(centre, depthM) },
      ]),
      ...[0, ...centres.map((centre) => centre + spacingM / 2)].map((between): PathNode[] => [
        { point: from(between, 0.65 * depthM), paint: Paint.red },
        { point: from(between, depthM + 0.15 * spacingM) },
      ]),
    ],
    apron: {
      name: 'Apron',
      surface: APRON_SURFACE,
      outline: [
        { point: from(-APRON_MARGIN_M, Math.min(APRON_FRONT_M, depthM / 2)) },
        { point: from(length + APRON_MARGIN_M, Math.min(APRON_FRONT_M, depthM / 2)) },
        { point: from(length + APRON_MARGIN_M, apronM) },
        { point: from(-APRON_MARGIN_M, apronM) },
      ],
    },
  };
}
