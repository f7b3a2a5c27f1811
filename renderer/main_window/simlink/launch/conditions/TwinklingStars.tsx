/*
 * Scatters a fixed number of random stars over the arc and lets each brighten and fade at its own
 * pace. The caller's opacity fades them all together.
 */
import { clamp } from '@common/math/clamp';
import { useReducedMotion } from 'motion/react';
import { useState } from 'react';
import { ARC_HEIGHT, ARC_WIDTH } from './sunArc';

const COUNT = 15;
const LEAST_VISIBLE = 0.05;
/**
 * One segment's curve. Five values have four segments between them, so it is repeated four times
 * below.
 */
const EASE = '0.4 0 0.6 1';

const between = (least: number, most: number) => least + Math.random() * (most - least);

/**
 * A middle of 0.6 gives 0.6, 0.8, 0.6, 0.3 and 0.6, where the peak of 0.9 is cut to 0.8.
 */
function createStar() {
  const middle = between(0.4, 0.65);
  return {
    id: Math.random(),
    x: between(0, ARC_WIDTH),
    y: between(0.02, 0.47) * ARC_HEIGHT,
    radius: between(0.3, 1.3),
    middle,
    /** Middle, high, middle, low and middle again. */
    shine: [0, 0.3, 0, -0.3, 0].map((change) => clamp(middle + change, 0.06, 0.8)).join(';'),
    seconds: between(7, 19),
    /** Of its time, where it begins. */
    phase: Math.random(),
  };
}

/** A night sky that is never quite still, each time another one. */
export function TwinklingStars({ opacity }: { opacity: number }) {
  // Created once per mount, so the stars keep their places while the hour changes.
  const [stars] = useState(() => Array.from({ length: COUNT }, createStar));
  const isStill = useReducedMotion();
  if (opacity < LEAST_VISIBLE) return null;
  // The negative begin starts each star partway through its cycle, so they do not pulse together.
  return (
    <g className="fill-(--xp-cyan-glow)" opacity={opacity}>
      {stars.map(({ id, x, y, radius, middle, shine, seconds, phase }) => (
        <circle key={id} cx={x} cy={y} r={radius} opacity={middle}>
          {!isStill && (
            <animate
              attributeName="opacity"
              values={shine}
              dur={`${seconds}s`}
              begin={`${-phase * seconds}s`}
              repeatCount="indefinite"
              calcMode="spline"
              keyTimes="0;0.25;0.5;0.75;1"
              keySplines={[EASE, EASE, EASE, EASE].join(';')}
            />
          )}
        </circle>
      ))}
    </g>
  );
}
