/*
 * Moves a fixed set of drops through the view and draws each as the line it fell in this step.
 * Some that leave at the bottom add a ring to the splashes, which grow, fade and are dropped. Both
 * lists live on between calls, so one call of the returned function is one step in time.
 */
import { between, nearness, renew, type ScreenWind, type Size, scatter } from './particles';
import { StrokeBuckets } from './StrokeBuckets';

const PER_MILLION_PX = 90;
const FALL_PX_PER_S = 900;
const SPLASH_LIFE_S = 0.7;
/** Most drops hit the ground unseen. */
const SPLASH_CHANCE = 0.08;

interface Splash {
  x: number;
  y: number;
  ageS: number;
}

export function createRain(size: Size) {
  const drops = scatter(size, PER_MILLION_PX);
  const strokes = new StrokeBuckets();
  let splashes: Splash[] = [];

  function drawSplashes(context: CanvasRenderingContext2D, scale: number, stepS: number): void {
    // Aged and sifted before drawing, so the share stays at or below 1 and the opacity never turns
    // negative.
    for (const splash of splashes) splash.ageS += stepS;
    splashes = splashes.filter(({ ageS }) => ageS <= SPLASH_LIFE_S);
    context.lineWidth = 1;
    for (const { x, y, ageS } of splashes) {
      const share = ageS / SPLASH_LIFE_S;
      context.strokeStyle = `rgba(200, 220, 255, ${0.18 * (1 - share)})`;
      context.beginPath();
      context.arc(x, y, 2 + 10 * share * scale, 0, 2 * Math.PI);
      context.stroke();
    }
  }

  return (context: CanvasRenderingContext2D, wind: ScreenWind, scale: number, stepS: number) => {
    const fallPxPerS = FALL_PX_PER_S * scale;
    // Pixels sideways for each one fallen: 450 px/s to the east at scale 1 gives 0.5.
    const slant = (wind.east * wind.pxPerS) / fallPxPerS;
    for (const drop of drops) {
      const fall = fallPxPerS * drop.depth * stepS;
      drop.x += fall * slant;
      drop.y += fall;
      if (drop.y > size.height + 10) {
        if (Math.random() < SPLASH_CHANCE) {
          splashes.push({ x: drop.x, y: between(0, size.height), ageS: 0 });
        }
        // Moved back above the view before the stroke is worked out, so that no line runs across
        // the screen.
        renew(drop, size).y = -10;
      }
      const near = nearness(drop);
      strokes.add(drop.x - fall * slant, drop.y - fall, drop.x, drop.y, near, near);
    }
    context.lineCap = 'butt';
    strokes.flush(context, {
      color: (alpha) => `rgba(185, 210, 255, ${0.12 + 0.16 * alpha})`,
      lineWidth: (width) => 0.5 + 0.4 * width,
    });
    drawSplashes(context, scale, stepS);
  };
}
