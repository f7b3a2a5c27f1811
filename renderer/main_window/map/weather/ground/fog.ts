import { between, blow, type ScreenWind, type Size } from './particles';
import { fogSprite } from './weatherSprites';

const BLOBS = 5;

/** A veil over all, and in it thicker places that drift by; `strength` from 0 to 1. */
export function createFog(size: Size, strength: number) {
  const { width, height } = size;
  const sprite = fogSprite();
  const blobs = Array.from({ length: BLOBS }, () => ({
    x: between(0, width),
    y: between(0, height),
    radius: Math.max(width, height) * between(0.25, 0.5),
    drift: between(0.4, 1),
  }));

  return (context: CanvasRenderingContext2D, wind: ScreenWind, driftPx: number): void => {
    context.fillStyle = `rgba(215, 220, 228, ${0.16 * strength})`;
    context.fillRect(0, 0, width, height);
    if (!sprite) return;
    context.globalAlpha = 0.1 * strength;
    for (const blob of blobs) {
      const { radius } = blob;
      blow(blob, wind, driftPx * blob.drift);
      blob.x = wrap(blob.x, radius, width);
      blob.y = wrap(blob.y, radius, height);
      context.drawImage(sprite, blob.x - radius, blob.y - radius, 2 * radius, 2 * radius);
    }
    context.globalAlpha = 1;
  };
}

/** What leaves the view on one side, by its margin, comes back on the other. */
function wrap(place: number, margin: number, length: number): number {
  const span = length + 2 * margin;
  return ((((place + margin) % span) + span) % span) - margin;
}
