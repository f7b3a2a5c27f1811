/**
 * Paints a snowflake and a puff of fog, each on a small canvas of its own that can then be copied
 * as often as needed. Both hand their drawing to drawSprite, which puts the origin in the middle,
 * so that shapes are given by the radius alone.
 */
const SNOWFLAKE_PX = 48;
const FOG_PX = 128;

/** Null where the browser has no canvas to give. */
export const snowflakeSprite = () =>
  drawSprite(SNOWFLAKE_PX, (context, radius) => {
    const glow = context.createRadialGradient(0, 0, 0, 0, 0, radius * 0.45);
    glow.addColorStop(0, 'rgba(255, 255, 255, 0.9)');
    glow.addColorStop(1, 'rgba(255, 255, 255, 0)');
    context.fillStyle = glow;
    context.fillRect(-radius, -radius, 2 * radius, 2 * radius);

    context.strokeStyle = 'rgba(255, 255, 255, 0.95)';
    context.lineWidth = 2;
    context.lineCap = 'round';
    const arm = radius * 0.85;
    const branch = arm * 0.3;
    for (let turn = 0; turn < 6; turn += 1) {
      // The turns add up: six of 60 degrees draw all the arms and bring the context round again.
      context.rotate(Math.PI / 3);
      context.beginPath();
      context.moveTo(0, 0);
      context.lineTo(arm, 0);
      for (const side of [-1, 1]) {
        // At a radius of 24 the arm is 20.4 px long; its two branches leave it at 11.2 px and are
        // 6.1 px long.
        context.moveTo(arm * 0.55, 0);
        context.lineTo(
          arm * 0.55 + branch * Math.cos(Math.PI / 3),
          side * branch * Math.sin(Math.PI / 3),
        );
      }
      context.stroke();
    }
  });

export const fogSprite = () =>
  drawSprite(FOG_PX, (context, radius) => {
    const veil = context.createRadialGradient(0, 0, 0, 0, 0, radius);
    veil.addColorStop(0, 'rgba(215, 220, 228, 1)');
    veil.addColorStop(0.5, 'rgba(215, 220, 228, 0.45)');
    // Nothing is left at the rim, so the edges of the square don't show.
    veil.addColorStop(1, 'rgba(215, 220, 228, 0)');
    context.fillStyle = veil;
    context.fillRect(-radius, -radius, 2 * radius, 2 * radius);
  });

function drawSprite(
  size: number,
  draw: (context: CanvasRenderingContext2D, radius: number) => void,
): HTMLCanvasElement | null {
  const canvas = document.createElement('canvas');
  canvas.width = size;
  canvas.height = size;
  const context = canvas.getContext('2d');
  if (!context) return null;
  // Setting a canvas's size resets its transform, so the origin moves only after that.
  context.translate(size / 2, size / 2);
  draw(context, size / 2);
  return canvas;
}
