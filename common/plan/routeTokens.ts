/** Spaces and the like, and the dots of "GIPER.UL9..KOVIN", but not those of decimals. */
const BETWEEN_WORDS = /[\s,;]+|(?<!\d)\.+|\.+(?!\d)/;

/** The words of a route text. */
export const routeTokens = (text: string): string[] =>
  text
    .toUpperCase()
    .split(BETWEEN_WORDS)
    .filter((word) => word !== '');
