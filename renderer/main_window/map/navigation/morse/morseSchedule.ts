import type { MorseCharacter } from './morseCode';

/** How long a dot sounds: seven words a minute, as real stations send. */
export const MORSE_UNIT_MS = 60_000 / 350;
const DASH_UNITS = 3;
const CHARACTER_GAP_UNITS = 3;

export interface MorseTone {
  startMs: number;
  durationMs: number;
  /** Which character of the ident, and which symbol of that character. */
  charIndex: number;
  symbolIndex: number;
}

export interface MorseSchedule {
  tones: MorseTone[];
  totalMs: number;
}

/** When each dot and dash of an ident sounds. */
export function morseSchedule(
  characters: readonly MorseCharacter[],
  unitMs = MORSE_UNIT_MS,
): MorseSchedule {
  const tones: MorseTone[] = [];
  let units = 0;
  for (const [charIndex, { symbols }] of characters.entries()) {
    if (charIndex > 0) units += CHARACTER_GAP_UNITS;
    for (const [symbolIndex, symbol] of symbols.entries()) {
      if (symbolIndex > 0) units += 1;
      const length = symbol === '.' ? 1 : DASH_UNITS;
      tones.push({
        startMs: units * unitMs,
        durationMs: length * unitMs,
        charIndex,
        symbolIndex,
      });
      units += length;
    }
  }
  return { tones, totalMs: units * unitMs };
}

/** The pitch in which stations of a kind send their ident. */
export const morseToneHz = (navaidKind: string): number =>
  navaidKind.toUpperCase().startsWith('NDB') ? 400 : 1020;
