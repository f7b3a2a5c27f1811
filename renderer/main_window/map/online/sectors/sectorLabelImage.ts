/**
 * Draws a text in a rounded, bordered box on an offscreen canvas and returns its pixels, with
 * sizes given in map pixels and scaled by the pixel ratio.
 */
const FONT = '700 11px ui-monospace, SFMono-Regular, Menlo, Consolas, monospace';
const MIN_TEXT_WIDTH = 34;
const MARGIN = 8;
const HEIGHT = 20;
const BORDER = 1;
const CORNER_RADIUS = 6;
const BACKGROUND = '#0d131a';

/** A small name tag, this many pixels a side for each of the map's. */
export function renderSectorLabelImage(text: string, color: string, pixelRatio: number): ImageData {
  // One pixel is enough to measure the text, which decides the real size.
  const context = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('Canvas 2D context unavailable');
  context.font = FONT;
  const textWidth = Math.ceil(context.measureText(text).width);
  // A text 20 wide gets 34 + 16 = 50, which at a ratio of 2 makes 100 by 40 pixels.
  const width = Math.max(MIN_TEXT_WIDTH, textWidth) + 2 * MARGIN;

  // Another size empties the canvas, and forgets the font.
  context.canvas.width = width * pixelRatio;
  context.canvas.height = HEIGHT * pixelRatio;
  context.scale(pixelRatio, pixelRatio);
  context.font = FONT;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.lineWidth = BORDER;
  context.strokeStyle = color;

  context.beginPath();
  // Half a border inwards, since a stroke is centred on its path and would be clipped at the
  // canvas's edge.
  context.roundRect(BORDER / 2, BORDER / 2, width - BORDER, HEIGHT - BORDER, CORNER_RADIUS);
  context.fillStyle = BACKGROUND;
  context.fill();
  context.stroke();
  context.fillStyle = color;
  context.fillText(text, width / 2, HEIGHT / 2 + 0.5);
  return context.getImageData(0, 0, context.canvas.width, context.canvas.height);
}
