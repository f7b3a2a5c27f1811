/**
 * Holds the sizes, colours and image measures for drawing the own aircraft, and turns a colour's
 * name into the palette to draw with. A name passes through `isOwnshipColor` before it serves as a
 * key of `OWNSHIP_STYLE.colors`, and the default look stands in where it fails.
 */
export type OwnshipSize = 'small' | 'medium' | 'large';
export type OwnshipColor = 'white' | 'magenta' | 'red';

/** The colours in which an aircraft's image is drawn. */
export interface OwnshipPalette {
  fill: string;
  edge: string;
  accent: string;
}

export interface OwnshipLook {
  size: OwnshipSize;
  color: OwnshipColor;
  altitudeCues: boolean;
}

export const DEFAULT_OWNSHIP_LOOK: OwnshipLook = {
  size: 'medium',
  color: 'magenta',
  altitudeCues: true,
};

const palette = (fill: string): OwnshipPalette => ({ fill, edge: '#000000', accent: fill });

export const OWNSHIP_STYLE = {
  /** Pixels on the map. */
  sizes: { small: 32, medium: 44, large: 60 } satisfies Record<OwnshipSize, number>,
  colors: {
    white: palette('#F8FAFC'),
    magenta: palette('#E040FB'),
    red: palette('#EF4444'),
  } satisfies Record<OwnshipColor, OwnshipPalette>,
  shadow: palette('#000000'),
  strokeWidth: 2.4,
  /** The aircraft type shown when the simulator gives none. */
  genericType: 'Unidentified',
  image: { size: 128, pixelRatio: 2 },
} as const;

/**
 * Asks for own keys only, as an inherited name such as `toString` would otherwise pass for a
 * colour.
 */
export function isOwnshipColor(color: unknown): color is OwnshipColor {
  return typeof color === 'string' && Object.hasOwn(OWNSHIP_STYLE.colors, color);
}

/**
 * Takes any string: 'orange', which has no palette, is drawn in the default magenta.
 */
export function ownshipPalette(color: string): OwnshipPalette {
  return OWNSHIP_STYLE.colors[isOwnshipColor(color) ? color : DEFAULT_OWNSHIP_LOOK.color];
}

export type OwnshipKind = 'airplane' | 'helicopter';
