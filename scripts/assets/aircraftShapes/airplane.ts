import {
  bar,
  circle,
  type Figure,
  onBothSides,
  type Point,
  shifted,
  spindle,
  symmetric,
} from './figure';

/** An airplane as seen from above. Shares are of its span unless they say otherwise. */
export interface Airplane {
  spanM: number;
  lengthM: number;
  /** Of the body. */
  widthM: number;
  /** Of the wing's leading edge. */
  sweepDeg: number;
  /** The wing's chord in the middle and at the tips. */
  root: number;
  tip: number;
  /** How far out the wing's trailing edge runs straight across, as a share of the half span. */
  kink: number;
  /** Where along the body the middle of the wing lies, as a share of the length. */
  wingAt: number;
  /** The span of the tailplane and of small wings behind the nose; 0 where there are none. */
  tailplane: number;
  canard: number;
  /** How much of the tailplane stands out behind the body, as a share of its chord. */
  overhang: number;
  /** Where the engines of one side hang, as shares of the half span. */
  jets: number[];
  propellers: number[];
  /** How many engines of one side are fixed to the tail. */
  tailJets: number;
  nosePropeller: boolean;
  /** How much of the length the nose and the tail take, and how wide the body ends. */
  nose: number;
  tail: number;
  tailWidth: number;
  /** The dish of a flying radar. */
  radarDiscM: number;
}

interface Wing {
  spanM: number;
  rootM: number;
  tipM: number;
  sweepDeg: number;
  kink?: number;
}

const NACELLE = { nose: 0.3, noseWidth: 0.75, tail: 0.4, tailWidth: 0.5 };
const MAX_TAIL_SWEEP_DEG = 45;
/** How far a propeller's disc stretches along the body, seen from above. */
const DISC_DEPTH = 0.022;

export function drawAirplane(airplane: Airplane): Figure[] {
  const { spanM, lengthM, widthM, sweepDeg } = airplane;
  const wing = {
    spanM,
    rootM: airplane.root * spanM,
    tipM: airplane.tip * spanM,
    sweepDeg,
    kink: airplane.kink,
  };
  const wingFront = airplane.wingAt * lengthM - middleBehindFront(wing);
  /** From the leading edge of both wings, as far out as the share of the half span. */
  const onWings = (figure: Figure, share: number, back: number) => {
    const out = (share * spanM) / 2;
    return onBothSides(shifted(figure, out, wingFront + out * slope(sweepDeg) + back));
  };

  return [
    spindle(lengthM, widthM, { noseWidth: 0.55, ...airplane }),
    shifted(drawWing(wing), 0, wingFront),
    ...airplane.jets.flatMap((share) => {
      const width = spanM * (airplane.jets.length > 1 ? 0.052 : 0.068);
      return onWings(spindle(2 * width, width, NACELLE), share, -1.25 * width);
    }),
    ...airplane.propellers.flatMap((share) => [
      ...onWings(spindle(0.2 * spanM, 0.052 * spanM, NACELLE), share, -0.09 * spanM),
      ...onWings(
        bar(spanM * (airplane.propellers.length > 1 ? 0.115 : 0.16), DISC_DEPTH * spanM),
        share,
        -0.08 * spanM,
      ),
    ]),
    ...drawTail(airplane),
    ...optional(airplane.canard, () =>
      shifted(drawWing(smallWing(airplane.canard * spanM, sweepDeg)), 0, 0.24 * lengthM),
    ),
    ...optional(airplane.nosePropeller, () =>
      shifted(bar(0.2 * spanM, DISC_DEPTH * spanM), 0, 0.04 * lengthM),
    ),
    ...optional(airplane.radarDiscM, () => shifted(circle(airplane.radarDiscM), 0, 0.72 * lengthM)),
  ];
}

const slope = (degrees: number) => Math.tan((degrees * Math.PI) / 180);

const optional = (isThere: unknown, draw: () => Figure): Figure[] => (isThere ? [draw()] : []);

const smallWing = (spanM: number, wingSweepDeg: number): Wing => ({
  spanM,
  rootM: 0.36 * spanM,
  tipM: 0.15 * spanM,
  sweepDeg: Math.min(wingSweepDeg + 3, MAX_TAIL_SWEEP_DEG),
});

function drawTail(airplane: Airplane): Figure[] {
  const { spanM, lengthM, widthM, sweepDeg, tailJets } = airplane;
  const tailplane = smallWing(airplane.tailplane * spanM, sweepDeg);
  const engine = spindle(2.2 * widthM, 0.62 * widthM, NACELLE);
  return [
    ...optional(airplane.tailplane, () =>
      shifted(drawWing(tailplane), 0, lengthM - (1 - airplane.overhang) * tailplane.rootM),
    ),
    ...Array.from({ length: tailJets }, (_, place) =>
      onBothSides(shifted(engine, (0.78 + 0.6 * place) * widthM, 0.7 * lengthM)),
    ).flat(),
  ];
}

function drawWing({ spanM, rootM, tipM, sweepDeg, kink = 0 }: Wing): Figure {
  const half = spanM / 2;
  const tipFront = half * slope(sweepDeg);
  const trailingKink: Point[] = kink > 0 ? [[half * kink, rootM]] : [];
  return symmetric([
    [0, 0],
    [half * 0.97, tipFront * 0.97],
    [half, tipFront + tipM * 0.4],
    [half, tipFront + tipM],
    ...trailingKink,
    [0, rootM],
  ]);
}

function middleBehindFront({ spanM, rootM, tipM, sweepDeg }: Wing): number {
  const share = (rootM + 2 * tipM) / (3 * (rootM + tipM));
  return (share * spanM * slope(sweepDeg) + rootM + share * (tipM - rootM)) / 2;
}
