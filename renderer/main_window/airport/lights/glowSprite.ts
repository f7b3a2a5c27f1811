const HALF_PX = 32;

export type GlowStop = readonly [share: number, color: string];

/** A round glow, coloured from its centre outward. It is soft enough to be drawn at any size. */
export function glowSprite(...stops: GlowStop[]): HTMLCanvasElement {
  const sprite = document.createElement('canvas');
  sprite.width = 2 * HALF_PX;
  sprite.height = 2 * HALF_PX;
  const context = sprite.getContext('2d');
  if (!context) return sprite;
  const gradient = context.createRadialGradient(HALF_PX, HALF_PX, 0, HALF_PX, HALF_PX, HALF_PX);
  for (const [share, color] of stops) gradient.addColorStop(share, color);
  context.fillStyle = gradient;
  context.fillRect(0, 0, sprite.width, sprite.height);
  return sprite;
}
