type MorseSymbol = '.' | '-';

export interface MorseCharacter {
  /** A capital letter or a digit. */
  char: string;
  symbols: MorseSymbol[];
}

const MORSE_CODE: Record<string, string> = {
  A: '.-',
  B: '-...',
  C: '-.-.',
  D: '-..',
  E: '.',
  F: '..-.',
  G: '--.',
  H: '....',
  I: '..',
  J: '.---',
  K: '-.-',
  L: '.-..',
  M: '--',
  N: '-.',
  O: '---',
  P: '.--.',
  Q: '--.-',
  R: '.-.',
  S: '...',
  T: '-',
  U: '..-',
  V: '...-',
  W: '.--',
  X: '-..-',
  Y: '-.--',
  Z: '--..',
  0: '-----',
  1: '.----',
  2: '..---',
  3: '...--',
  4: '....-',
  5: '.....',
  6: '-....',
  7: '--...',
  8: '---..',
  9: '----.',
};

/** The letters and digits of a text; whatever else it has is not sent. */
export function morseSymbols(text: string): MorseCharacter[] {
  return [...text.toUpperCase()].flatMap((char) => {
    const code = MORSE_CODE[char];
    return code ? [{ char, symbols: [...code].map((one) => (one === '.' ? '.' : '-')) }] : [];
  });
}

/** Such as ".- -..." for AB. */
export const morseDotsDashes = (characters: readonly MorseCharacter[]): string =>
  characters.map(({ symbols }) => symbols.join('')).join(' ');

/** The pattern as a map prints it beside a navaid. */
export const morsePatternText = (characters: readonly MorseCharacter[]): string =>
  characters
    .map(({ symbols }) => symbols.map((symbol) => (symbol === '.' ? '·' : '–')).join(' '))
    .join('   ');
