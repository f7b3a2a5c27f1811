/** In pixels of the page. */
export interface Size {
  width: number;
  height: number;
}

export interface Particle {
  x: number;
  y: number;
  ageS: number;
  maxAgeS: number;
  /** Nearer ones are larger and faster. */
  depth: number;
}

/** The wind as it blows over the screen. */
export interface ScreenWind {
  east: number;
  south: number;
  pxPerS: number;
}

export const between = (from: number, to: number): number => from + Math.random() * (to - from);

const newParticle = ({ width, height }: Size, ageS: number): Particle => ({
  x: between(0, width),
  y: between(0, height),
  ageS,
  maxAgeS: between(2.5, 5.5),
  depth: between(0.5, 1.3),
});

/** So many to a million pixels of the view. */
export function scatter(size: Size, perMillionPx: number): Particle[] {
  const count = Math.round((perMillionPx * size.width * size.height) / 1e6);
  return Array.from({ length: count }, () => newParticle(size, between(0, 3)));
}

/** The same particle, as if it were a new one somewhere else. */
export const renew = (particle: Particle, size: Size): Particle =>
  Object.assign(particle, newParticle(size, 0));

/** From 0 to 1 for those that are furthest away and nearest. */
export const nearness = ({ depth }: Particle): number => (depth - 0.5) / 0.8;

export const isOutside = ({ x, y }: Particle, { width, height }: Size, marginPx: number): boolean =>
  x < -marginPx || y < -marginPx || x > width + marginPx || y > height + marginPx;

export function blow(
  what: { x: number; y: number },
  { east, south }: ScreenWind,
  distancePx: number,
): void {
  what.x += east * distancePx;
  what.y += south * distancePx;
}
