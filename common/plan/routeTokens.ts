import { typedCode } from '@common/text/typedCode';

/** Spaces and the like, and the dots of "GIPER.UL9.50N20", but not those of "47.45/-122.3". */
const BETWEEN_WORDS = /[\s,;]+|(?<!(?:^|[\s,;./-])\d{1,3})\.+|\.+(?!\d)/;

/** The words of a route text. */
export const routeTokens = (text: string): string[] =>
  typedCode(text)
    .split(BETWEEN_WORDS)
    .filter((word) => word !== '');
