const CONSONANTS = 'BDGKLMNPRSTV';
const VOWELS = 'AEIOU';
const NAME_COUNT = CONSONANTS.length ** 3 * VOWELS.length ** 2;
/** Changes every letter, and shares no factor with the number of names, so that each comes up once. */
const STRIDE = 27_823;

/** Names that can be spoken on the radio, such as "ROLUM", always in the same order. */
export function createFixNames(): () => string {
  let count = 0;
  return () => {
    count += 1;
    let rest = (count * STRIDE) % NAME_COUNT;
    return [CONSONANTS, VOWELS, CONSONANTS, VOWELS, CONSONANTS]
      .map((letters) => {
        const letter = letters.charAt(rest % letters.length);
        rest = Math.floor(rest / letters.length);
        return letter;
      })
      .join('');
  };
}
