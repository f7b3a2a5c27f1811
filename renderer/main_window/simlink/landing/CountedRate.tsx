/*
 * Runs a figure from 0 to the given rate by way of a motion value, which changes the text without
 * a React render for each frame. Screen readers skip the moving figure and get the final one from
 * a hidden span.
 */
import { formatGrouped } from '@app/units/formatNumber';
import { animate, motion, useMotionValue, useReducedMotion, useTransform } from 'motion/react';
import { useEffect } from 'react';

const COUNTING = { duration: 0.8, ease: [0.22, 1, 0.36, 1] } as const;

interface CountedRateProps {
  rateFpm: number;
  className?: string;
}

/** Counts from nothing to the touchdown rate, unless the system asks for less motion. */
export function CountedRate({ rateFpm, className }: CountedRateProps) {
  const isStill = useReducedMotion() === true;
  const rate = useMotionValue(isStill ? rateFpm : 0);
  const text = useTransform(rate, (value) => formatGrouped(value));
  // Returning stop ends a running count before the next starts or the component goes. A changed
  // rate counts on from the value reached, not from 0.
  useEffect(() => {
    if (isStill) rate.set(rateFpm);
    else return animate(rate, rateFpm, COUNTING).stop;
  }, [rate, rateFpm, isStill]);
  return (
    <>
      <motion.span aria-hidden className={className}>
        {text}
      </motion.span>
      <span className="sr-only">{formatGrouped(rateFpm)}</span>
    </>
  );
}
