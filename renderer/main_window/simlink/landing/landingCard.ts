/*
 * Turns a landing into a PNG. renderLandingCard paints the translated texts and the touchdown rate
 * on a new canvas, and the two functions after it save that picture as a download or hand it to
 * the clipboard. Copying answers false when something fails, while saving lets the error through
 * to its caller.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { LANDING_RATING_HEX } from '@app/ui/landingRatings';
import { formatGrouped } from '@app/units/formatNumber';
import type { MeasuredLanding } from '@common/sim/landing';
import type { LandingCardTexts } from './landingTexts';

/**
 * Sizes and places below are in these units; the canvas itself has twice as many pixels each way,
 * 1440 by 800.
 */
const WIDTH = 720;
const HEIGHT = 400;
const PIXEL_RATIO = 2;
const MARGIN = 40;
const CORNER = 24;
const ACCENT_WIDTH = 10;
const COLUMNS = 3;
/**
 * Two rows of three. With a known runway landingStats gives seven, and the last, the distance from
 * the centreline, is left out of the picture.
 */
const SHOWN_STATS = 6;

/** Draws a landing as a picture to share. */
export function renderLandingCard(
  { touchdownRateFpm, rating }: MeasuredLanding,
  texts: LandingCardTexts,
): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = WIDTH * PIXEL_RATIO;
  canvas.height = HEIGHT * PIXEL_RATIO;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No canvas to draw on');
  context.scale(PIXEL_RATIO, PIXEL_RATIO);
  const accent = LANDING_RATING_HEX[rating];

  const ground = context.createLinearGradient(0, 0, WIDTH, HEIGHT);
  ground.addColorStop(0, '#0f172a');
  ground.addColorStop(1, '#1e293b');
  context.beginPath();
  context.roundRect(0, 0, WIDTH, HEIGHT, CORNER);
  // Has to come before the fills: it rounds the corners of the ground and of the accent strip
  // alike, and leaves what lies outside them transparent.
  context.clip();
  context.fillStyle = ground;
  context.fillRect(0, 0, WIDTH, HEIGHT);
  context.fillStyle = accent;
  context.fillRect(0, 0, ACCENT_WIDTH, HEIGHT);

  /** Answers how wide the text is. */
  const write = (text: string, x: number, y: number, font: string, color: string): number => {
    // Set before drawing and measuring, as both go by the font that the context has at that
    // moment.
    context.font = `${font} system-ui, sans-serif`;
    context.fillStyle = color;
    // Drawn narrower where it would leave the picture.
    context.fillText(text, x, y, WIDTH - CORNER - x);
    // The natural width, also where the text was drawn narrower.
    return context.measureText(text).width;
  };
  write(texts.title.toUpperCase(), MARGIN, 46, '600 16px', '#94a3b8');
  write(texts.runway, MARGIN, 76, '500 20px', '#e2e8f0');
  // The unit follows the number, so it is placed by the width of what was just written.
  const rateWidth = write(formatGrouped(touchdownRateFpm), MARGIN, 178, '800 96px', accent);
  write('fpm', MARGIN + 8 + rateWidth, 178, '600 24px', '#94a3b8');
  write(texts.rating, MARGIN, 222, '700 28px', accent);
  for (const [index, { label, value }] of texts.stats.slice(0, SHOWN_STATS).entries()) {
    // Columns are (720 − 80) / 3 = 213.3 apart. The fifth figure, index 4, is in column 1 of row
    // 1: x is 253.3, the label stands at y 318 and the value at 344.
    const x = MARGIN + ((index % COLUMNS) * (WIDTH - 2 * MARGIN)) / COLUMNS;
    const y = 264 + 54 * Math.floor(index / COLUMNS);
    write(label.toUpperCase(), x, y, '600 13px', '#64748b');
    write(value, x, y + 26, '600 22px', '#f8fafc');
  }
  write(texts.footer, MARGIN, 376, '500 13px', '#475569');
  return canvas;
}

/** Has the browser keep the picture among its downloads. */
export function saveLandingCard(report: MeasuredLanding, texts: LandingCardTexts): void {
  const link = document.createElement('a');
  link.href = renderLandingCard(report, texts).toDataURL('image/png');
  // The day is that of UTC, which near midnight can differ from the pilot's own.
  link.download = `corvane-landing-${new Date(report.at).toISOString().slice(0, 10)}.png`;
  link.click();
}

/** Puts the picture on the computer's clipboard. False when that fails. */
export async function copyLandingCard(
  report: MeasuredLanding,
  texts: LandingCardTexts,
): Promise<boolean> {
  try {
    // Drawn inside the try, so that a missing canvas context also ends as false.
    const canvas = renderLandingCard(report, texts);
    // Without the await a rejected promise would leave the function past the catch.
    return await appAPI.clipboardWriteImage(canvas.toDataURL('image/png'));
  } catch (error) {
    rendererLogger.flight.warn('Landing card not copied', error);
    return false;
  }
}
