import { destinationLonLat } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { AirfieldLight } from './airfieldLight';
import { steps } from './steps';

/** Lights side by side before a threshold. */
interface LightBar {
  /** From the threshold. */
  distanceM: number;
  /** Of each light, from the extended centre line. */
  acrossM: readonly number[];
  isRed?: boolean;
}

const SINGLE = [0];
const THREE = steps(-3, 3, 3);
const FIVE = steps(-6, 6, 3);

/** A long bar, open where the centre line runs through it. */
const crossbar = (halfWidthM: number, spacingM: number, openM: number) =>
  steps(-halfWidthM, halfWidthM, spacingM).filter((across) => Math.abs(across) >= openM);

/** Five lights that lead to the centre line. */
const alignmentLights = (firstM: number, lastM = 730): LightBar[] =>
  steps(0, 4, 1).map((light) => ({
    distanceM: firstM + (light * (lastM - firstM)) / 4,
    acrossM: SINGLE,
  }));

const alsf = (): LightBar[] => [
  ...steps(30, 730, 30).map((distanceM) => ({ distanceM, acrossM: FIVE, isRed: distanceM <= 60 })),
  ...[60, 150, 240, 330, 450].map((distanceM) => ({
    distanceM,
    acrossM: crossbar(distanceM <= 150 ? 10 : 15, 2.5, 4),
    isRed: distanceM <= 60,
  })),
  ...alignmentLights(450),
];

const redSideRows = steps(30, 300, 30).map(
  (distanceM): LightBar => ({ distanceM, acrossM: [-7, 7], isRed: true }),
);

const calvert = (crossbarsM: readonly number[]): LightBar[] => [
  ...steps(30, 900, 30).map((distanceM) => ({
    distanceM,
    acrossM: SINGLE,
    isRed: distanceM <= 90,
  })),
  ...crossbarsM.map((distanceM) => ({
    distanceM,
    acrossM: crossbar(Math.min(distanceM / 10, 25), 3, 3),
  })),
];

const ssal = (): LightBar[] => [
  ...steps(60, 420, 60).map((distanceM) => ({
    distanceM,
    acrossM: THREE,
    isRed: distanceM === 60,
  })),
  { distanceM: 30, acrossM: steps(-12, 12, 3), isRed: true },
];

const mals = (): LightBar[] => [
  ...steps(60, 420, 60).map((distanceM) => ({ distanceM, acrossM: THREE })),
  ...[60, 180, 300].map((distanceM) => ({ distanceM, acrossM: crossbar(12, 3, 4) })),
];

/** By the code of the runway end. */
const APPROACH_SYSTEMS: Readonly<Record<number, readonly LightBar[]>> = {
  // ALSF-I and II
  1: alsf(),
  2: [...alsf(), ...redSideRows],
  // Calvert, and Calvert for the lowest clouds
  3: calvert([150, 300, 450, 600]),
  4: calvert([90, 150, 300, 450, 600, 750]),
  // SSALR, SSALF and SALS
  5: [...ssal(), ...alignmentLights(425)],
  6: ssal(),
  7: ssal(),
  // MALSR, MALSF and MALS
  8: [...mals(), ...alignmentLights(425)],
  9: mals(),
  10: mals(),
  // ODALS
  11: [
    ...steps(90, 450, 90).map((distanceM) => ({ distanceM, acrossM: SINGLE })),
    { distanceM: 0, acrossM: [-10, 10] },
  ],
  // RAIL
  12: alignmentLights(450),
};

const UNKNOWN_SYSTEM = steps(60, 300, 60).map(
  (distanceM): LightBar => ({ distanceM, acrossM: SINGLE, isRed: distanceM === 60 }),
);

/** A light flashes with all others of its number, the highest first. */
export const FLASH_BARS = 30;
const FLASH_BAR_M = 30;

export interface ApproachLight extends AirfieldLight {
  flashBar: number;
}

/** The lights before a threshold, which lead away from the runway on this bearing. */
export function approachLights(
  system: number,
  [longitude, latitude]: LonLat,
  bearing: number,
): ApproachLight[] {
  if (system <= 0) return [];
  const bars = APPROACH_SYSTEMS[system] ?? UNKNOWN_SYSTEM;
  return bars.flatMap(({ distanceM, acrossM, isRed }) => {
    const center = destinationLonLat(latitude, longitude, distanceM, bearing);
    const flashBar = clamp(Math.floor(distanceM / FLASH_BAR_M) - 1, 0, FLASH_BARS - 1);
    return acrossM.map((across) => ({
      type: 'approach',
      color: isRed ? 'red' : 'white',
      flashBar,
      position: across ? destinationLonLat(center[1], center[0], across, bearing + 90) : center,
    }));
  });
}
