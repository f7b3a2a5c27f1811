/*
 * Builds top views of helicopters from a few measures in metres, the second coordinate growing
 * from nose to tail. Table rows become named measures, and the body parts are shares of those. A
 * rotor is made about the origin and only then moved to its hub, so that other aircraft can use it
 * too. The H47 fits no row: its second rotor is turned by 60 degrees, into the gaps of the first.
 */
import { bar, type Figure, shifted, spindle, turned } from './figure';

interface Helicopter {
  rotorM: number;
  blades: number;
  /** Of the body, without the rotor. */
  lengthM: number;
  widthM: number;
  /** Short wings that carry weapons. */
  wingsM?: number;
}

/**
 * Values are read by position, and the compiler can't notice two swapped numbers.
 */
type Row = [
  type: string,
  rotorM: number,
  blades: number,
  lengthM: number,
  widthM: number,
  wingsM?: number,
];

const TABLE: Row[] = [
  ['AS32', 15.6, 4, 16.3, 2.4],
  ['AS65', 11.9, 4, 11.6, 2],
  ['EC20', 10, 3, 9.6, 1.8],
  ['EC35', 10.2, 4, 10.2, 1.9],
  ['EC45', 11, 4, 10.2, 2],
  ['GAZL', 10.5, 3, 9.5, 1.6],
  ['H60', 16.4, 4, 15.4, 2.6],
  ['H64', 14.6, 4, 14.9, 1.7, 5.2],
  ['LYNX', 12.8, 4, 12, 2.1],
  ['MI24', 17.3, 5, 17.5, 2.2, 6.5],
  ['NH90', 16.3, 4, 16.1, 2.8],
  ['R44', 10.1, 2, 9, 1.5],
  ['S61', 18.9, 5, 17, 2.6],
  ['TIGR', 13, 4, 13.8, 1.5, 4.5],
  ['UH1', 14.6, 2, 12.8, 2.6],
];

/** Blades would be too thin to be seen in their true width. */
const BLADE_WIDTH = 0.055;

export function rotor(diameterM: number, blades: number): Figure[] {
  // Moved ahead by half its own length, the blade ends at the origin, about which it is turned
  // next.
  const blade = shifted(bar(BLADE_WIDTH * diameterM, diameterM / 2), 0, -diameterM / 4);
  // An even number would otherwise hide a blade over the tail.
  const first = blades % 2 === 0 ? 180 / Math.max(blades, 4) : 0;
  // Four blades stand at 45, 135, 225 and 315 degrees; three at 0, 120 and 240, which leaves the
  // tail at 180 free.
  return Array.from({ length: blades }, (_, i) => turned(blade, first + (360 * i) / blades));
}

function drawHelicopter({ rotorM, blades, lengthM, widthM, wingsM = 0 }: Helicopter): Figure[] {
  const hubM = 0.3 * lengthM;
  const cabin = spindle(0.56 * lengthM, widthM, {
    nose: 0.35,
    noseWidth: 0.6,
    tail: 0.45,
    tailWidth: 0.4,
  });
  // Reaches from 0.4 to 1.0 of the length, so it overlaps the cabin, which ends at 0.56.
  const boom = shifted(bar(0.26 * widthM, 0.6 * lengthM), 0, 0.7 * lengthM);
  const tailplane = shifted(bar(1.3 * widthM, 0.07 * lengthM), 0, 0.86 * lengthM);
  const tailRotor = shifted(bar(0.05 * rotorM, 0.17 * lengthM), 0.3 * widthM, 0.96 * lengthM);
  const wings = wingsM ? [shifted(bar(wingsM, 0.09 * lengthM), 0, 0.38 * lengthM)] : [];
  return [
    cabin,
    boom,
    tailplane,
    tailRotor,
    ...wings,
    ...rotor(rotorM, blades).map((blade) => shifted(blade, 0, hubM)),
  ];
}

/** Two rotors, one behind the other. */
const drawChinook = (): Figure[] => [
  spindle(15.5, 3.8, { nose: 0.15, noseWidth: 0.7, tail: 0.1, tailWidth: 0.7 }),
  ...rotor(18.3, 3).map((blade) => shifted(blade, 0, 1.8)),
  ...rotor(18.3, 3).map((blade) => shifted(turned(blade, 60), 0, 13.8)),
];

export const HELICOPTERS: Record<string, Figure[]> = {
  ...Object.fromEntries(
    TABLE.map(([type, rotorM, blades, lengthM, widthM, wingsM]) => [
      type,
      drawHelicopter({ rotorM, blades, lengthM, widthM, wingsM }),
    ]),
  ),
  H47: drawChinook(),
};
