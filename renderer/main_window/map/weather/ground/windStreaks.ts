/*
 * Draws the wind as short strokes, each from where a streak was to where this step blew it, fading
 * in and out over the streak's own life.
 */
import { blow, isOutside, nearness, renew, type ScreenWind, type Size, scatter } from './particles';
import { StrokeBuckets } from './StrokeBuckets';

const PER_MILLION_PX = 140;

export function createWindStreaks(size: Size) {
  const streaks = scatter(size, PER_MILLION_PX);
  const strokes = new StrokeBuckets();

  return (context: CanvasRenderingContext2D, wind: ScreenWind, stepS: number): void => {
    for (const streak of streaks) {
      // Copied before blow changes the streak, as the stroke starts here.
      const { x, y, depth } = streak;
      blow(streak, wind, wind.pxPerS * depth * stepS);
      streak.ageS += stepS;
      if (streak.ageS > streak.maxAgeS || isOutside(streak, size, 10)) {
        renew(streak, size);
        // The old place and the new one have nothing to do with each other: a stroke between them
        // would cross the view.
        continue;
      }
      const alpha = Math.sin((Math.PI * streak.ageS) / streak.maxAgeS) * (0.5 + 0.5 * depth);
      strokes.add(x, y, streak.x, streak.y, alpha, nearness(streak));
    }
    context.lineCap = 'round';
    strokes.flush(context, {
      // Stronger ones would pass for rain.
      color: (alpha) => `rgba(225, 238, 255, ${0.2 * alpha})`,
      lineWidth: (width) => 0.8 + 0.8 * width,
    });
  };
}
