/**
 * Turns the sun's altitude in degrees into one set of sky colours and a light strength. A table of
 * stops, sorted by rising altitude, is searched for the two that enclose the altitude, and each
 * field is blended linearly between them. The search relies on that order. Outside the table the
 * nearest end stop is returned unblended.
 */
export interface SkyColors {
  sky: string;
  horizon: string;
  fog: string;
  light: string;
  lightIntensity: number;
}

type SkyColorStop = readonly [altitudeDeg: number, colors: SkyColors];

const stop = (
  altitudeDeg: number,
  sky: string,
  horizon: string,
  fog: string,
  light: string,
  lightIntensity: number,
): SkyColorStop => [altitudeDeg, { sky, horizon, fog, light, lightIntensity }];

/** From the deepest night to the highest sun, by its altitude. */
const SKY_COLOR_STOPS: readonly [SkyColorStop, ...SkyColorStop[]] = [
  stop(-18, '#04060f', '#0a1030', '#090e22', '#26345c', 0.15),
  stop(-12, '#070b1d', '#1b2452', '#141a3c', '#324272', 0.18),
  stop(-6, '#11193d', '#553c6e', '#2d2b56', '#6f5f9c', 0.24),
  stop(-2, '#2d4a7c', '#e2784a', '#b46a55', '#ff9a5e', 0.32),
  stop(0, '#4f7fb6', '#ffb062', '#e8a06d', '#ffb672', 0.38),
  stop(5, '#6ea6dc', '#ffd9a2', '#f6d8b7', '#ffe1b3', 0.42),
  stop(15, '#7fbaf0', '#eef4ff', '#dbe8f7', '#fff7ea', 0.45),
  stop(60, '#88c6fc', '#ffffff', '#ffffff', '#ffffff', 0.45),
];

/** The colours of the sky while the sun stands this high. */
export function skyAt(altitudeDeg: number): SkyColors {
  // Above 60° nothing is found and -1 comes back, which `at` reads as the last stop; at or below
  // -18° the index is 0. Both leave lower equal to upper.
  const next = SKY_COLOR_STOPS.findIndex(([altitude]) => altitude >= altitudeDeg);
  const upper = SKY_COLOR_STOPS.at(next) ?? SKY_COLOR_STOPS[0];
  const lower = next > 0 ? (SKY_COLOR_STOPS[next - 1] ?? upper) : upper;
  if (lower === upper) return upper[1];
  // For -4° the stops are -6° and -2°, so the share is 2 / 4 = 0.5.
  const share = (altitudeDeg - lower[0]) / (upper[0] - lower[0]);
  const mix = (field: 'sky' | 'horizon' | 'fog' | 'light') =>
    mixColors(lower[1][field], upper[1][field], share);
  return {
    sky: mix('sky'),
    horizon: mix('horizon'),
    fog: mix('fog'),
    light: mix('light'),
    lightIntensity: between(lower[1].lightIntensity, upper[1].lightIntensity, share),
  };
}

const between = (from: number, to: number, share: number) => from + (to - from) * share;

function mixColors(from: string, to: string, share: number): string {
  // Offsets 1, 3 and 5 skip the "#" of a six-digit colour: halfway between 11 and 2d (17 and 45)
  // lies 31, written 1f.
  const channels = [1, 3, 5].map((at) => {
    const [one, other] = [from, to].map((color) => Number.parseInt(color.slice(at, at + 2), 16));
    return Math.round(between(one ?? 0, other ?? 0, share));
  });
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
