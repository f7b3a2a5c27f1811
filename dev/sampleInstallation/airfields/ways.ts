import type { Way } from './taxiGraph';

const HALF_WIDTH_M = 15;

type WayOptions = Partial<Pick<Way, 'kind' | 'pavement' | 'size'>>;

export const taxiway = (name: string, points: Way['points'], options: WayOptions = {}): Way => ({
  kind: 'taxiway',
  size: 'E',
  pavement: [HALF_WIDTH_M, HALF_WIDTH_M],
  name,
  points,
  ...options,
});

/** A taxiway beside the runway, at a distance from the axis. */
export const lengthways = (
  name: string,
  right: number,
  [from, to]: [number, number],
  options?: WayOptions,
) =>
  taxiway(
    name,
    [
      [right, from],
      [right, to],
    ],
    options,
  );

/** A taxiway across the field, at a distance along the axis. */
export const crossways = (
  name: string,
  ahead: number,
  [from, to]: [number, number],
  options?: WayOptions,
) =>
  taxiway(
    name,
    [
      [from, ahead],
      [to, ahead],
    ],
    options,
  );

/** Ways between a runway and the taxiway beside it. Slanted ones are left at speed. */
export const exits = (
  runwayRight: number,
  taxiwayRight: number,
  places: [name: string, onRunway: number, onTaxiway: number][],
  options?: WayOptions,
): Way[] =>
  places.map(([name, onRunway, onTaxiway]) =>
    taxiway(
      name,
      [
        [runwayRight, onRunway],
        [taxiwayRight, onTaxiway],
      ],
      options,
    ),
  );
