import { bar, circle, type Figure, onBothSides, shifted, spindle, turned } from './figure';
import { rotor } from './helicopters';

const drawGyrocopter = (): Figure[] => [
  spindle(4.6, 1.1, { nose: 0.4, noseWidth: 0.5, tail: 0.4, tailWidth: 0.3 }),
  shifted(bar(1.9, 0.5), 0, 4.5),
  shifted(turned(bar(0.4, 8.4), 35), 0, 1.9),
];

/** Its rotors stand before the wing in cruise, and lie over it for landing. */
function drawTiltrotor(isCruising: boolean): Figure[] {
  const engine = spindle(5.5, 1.5, { nose: 0.15, noseWidth: 0.7, tail: 0.1, tailWidth: 0.7 });
  const rotors = isCruising ? [bar(11.6, 0.5)] : rotor(11.6, 3);
  return [
    spindle(17.5, 2.6, { nose: 0.2, noseWidth: 0.55, tail: 0.4, tailWidth: 0.3 }),
    shifted(bar(14, 2.6), 0, 6.8),
    shifted(bar(5.6, 1.8), 0, 16.4),
    ...onBothSides(shifted(engine, 7, isCruising ? 3 : 4.5)),
    ...rotors.flatMap((blade) => onBothSides(shifted(blade, 7, isCruising ? 3 : 6.8))),
  ];
}

/** The flight deck, from the bow on the right side to the stern. */
const drawCarrier = (): Figure => ({
  points: [
    [12, 0],
    [20, 110],
    [38, 130],
    [38, 250],
    [16, 342],
    [-16, 342],
    [-38, 250],
    [-38, 90],
    [-14, 40],
    [-12, 0],
  ],
});

export const OTHERS: Record<string, Figure[]> = {
  BALL: [circle(18)],
  'CVN-65': [drawCarrier()],
  GYRO: drawGyrocopter(),
  'V22 fast': drawTiltrotor(true),
  'V22 slow': drawTiltrotor(false),
};
