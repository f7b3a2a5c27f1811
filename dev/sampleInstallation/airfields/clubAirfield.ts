/*
 * Works out a small airfield from its runway names, length and surface. The runway lies on the
 * axis, with a parallel taxiway 60 m to its right and a parking lane at APRON_LANE. standRow is
 * called for both surfaces, but grass keeps just the stands: taxiways, apron, markings and lights
 * need asphalt.
 */
import type { AirfieldDesign, RunwayDesign } from './design';
import { standRow } from './stands';
import { crossways, exits, lengthways } from './ways';

interface ClubPlan
  extends Pick<
    AirfieldDesign,
    'icao' | 'name' | 'position' | 'axisHeading' | 'elevationFt' | 'metadata' | 'frequencies'
  > {
  runway: [name: string, oppositeName: string];
  lengthM: number;
  surface: 'asphalt' | 'grass';
}

/**
 * Metres right of the runway. The stands, the links from taxiway A and the taxilane all use it, so
 * they move together.
 */
const APRON_LANE = 110;

/** A small field for light aircraft. On grass they taxi where they like. */
export function clubAirfield({ runway, lengthM, surface, ...identity }: ClubPlan): AirfieldDesign {
  // The origin is the runway's middle: 1100 m puts the ends at -550 and 550, and taxiway A runs
  // from -538 to 538.
  const half = lengthM / 2;
  const isPaved = surface === 'asphalt';
  const parking = standRow({
    lane: [
      [APRON_LANE, -90],
      [APRON_LANE, 90],
    ],
    side: 'right',
    apronM: 45,
    depthM: 28,
    spacingM: 18,
    type: 'tie_down',
    size: 'A',
    aircraft: 'props',
    operation: 'general_aviation',
    nameOf: (number) => `Parking ${number}`,
  });
  const strip: RunwayDesign = {
    ends: [
      { name: runway[0], at: [0, -half] },
      { name: runway[1], at: [0, half] },
    ],
    widthM: isPaved ? 23 : 30,
    surface,
    marking: isPaved ? 1 : 0,
    isLit: isPaved,
  };
  const narrow = { size: 'B', pavement: [7, 7] } as const;

  return {
    ...identity,
    kind: 'land',
    runways: [strip],
    taxiways: isPaved
      ? [
          lengthways('A', 60, [-half + 12, half - 12], narrow),
          ...exits(
            0,
            60,
            [
              ['A', -half + 12, -half + 12],
              ['B', 0, 0],
              ['C', half - 12, half - 12],
            ],
            narrow,
          ),
          ...[-110, 110].map((ahead) => crossways('B', ahead, [60, APRON_LANE], narrow)),
          lengthways('B', APRON_LANE, [-110, 110], {
            kind: 'taxilane',
            size: 'B',
            pavement: [10, 45],
          }),
        ]
      : [],
    holdDistanceM: 35,
    stands: parking.stands,
    markings: isPaved ? parking.markings : [],
    aprons: isPaved ? [parking.apron] : [],
    helipads: [],
    tower: null,
    windsocks: [[-45, 0]],
  };
}
