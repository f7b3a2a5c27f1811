import { clamp } from '@common/math/clamp';

const ALPHA_STEPS = 6;
const WIDTH_STEPS = 3;

interface StrokeStyle {
  /** Both by how much of it there is, from 0 to 1. */
  color: (alpha: number) => string;
  lineWidth: (width: number) => number;
}

/** Collects short strokes by how they look, so that thousands of them are drawn as a few paths. */
export class StrokeBuckets {
  private readonly buckets: number[][] = Array.from(
    { length: ALPHA_STEPS * WIDTH_STEPS },
    () => [],
  );

  add(x1: number, y1: number, x2: number, y2: number, alpha: number, width: number): void {
    const alphaStep = clamp(Math.floor(alpha * ALPHA_STEPS), 0, ALPHA_STEPS - 1);
    const widthStep = clamp(Math.floor(width * WIDTH_STEPS), 0, WIDTH_STEPS - 1);
    this.buckets[alphaStep * WIDTH_STEPS + widthStep]?.push(x1, y1, x2, y2);
  }

  /** Draws all strokes, and forgets them. */
  flush(context: CanvasRenderingContext2D, { color, lineWidth }: StrokeStyle): void {
    for (const [index, strokes] of this.buckets.entries()) {
      if (strokes.length === 0) continue;
      context.strokeStyle = color((Math.floor(index / WIDTH_STEPS) + 0.5) / ALPHA_STEPS);
      context.lineWidth = lineWidth(((index % WIDTH_STEPS) + 0.5) / WIDTH_STEPS);
      context.beginPath();
      for (let at = 0; at < strokes.length; at += 4) {
        context.moveTo(strokes[at] ?? 0, strokes[at + 1] ?? 0);
        context.lineTo(strokes[at + 2] ?? 0, strokes[at + 3] ?? 0);
      }
      context.stroke();
      strokes.length = 0;
    }
  }
}
