/*
 * Blows flakes over the view with the wind, each growing as it fades in and out over three
 * seconds, then starting anew elsewhere.
 */
import { blow, isOutside, renew, type ScreenWind, type Size, scatter } from './particles';
import { snowflakeSprite } from './weatherSprites';

const PER_MILLION_PX = 40;
const LIFE_S = 3;

export function createSnow(size: Size) {
  const flakes = scatter(size, PER_MILLION_PX);
  const sprite = snowflakeSprite();

  return (
    context: CanvasRenderingContext2D,
    wind: ScreenWind,
    pxPerS: number,
    scale: number,
    stepS: number,
  ): void => {
    if (!sprite) return;
    for (const flake of flakes) {
      blow(flake, wind, pxPerS * flake.depth * stepS);
      flake.ageS += stepS;
      if (flake.ageS > LIFE_S || isOutside(flake, size, 12)) {
        renew(flake, size);
        continue;
      }
      const share = flake.ageS / LIFE_S;
      // Halfway through its life, a flake of depth 1 at scale 1 is 9 px wide and at its full
      // opacity of 0.85.
      const side = (4 + 7 * share) * (0.6 + 0.6 * flake.depth) * scale;
      context.globalAlpha = 0.85 * Math.sin(Math.PI * share);
      context.drawImage(sprite, flake.x - side / 2, flake.y - side / 2, side, side);
    }
    // The context keeps its alpha: what is drawn next would otherwise be as faint as the last
    // flake.
    context.globalAlpha = 1;
  };
}
