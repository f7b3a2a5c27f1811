/**
 * Finds the letter in an ATIS text by trying patterns in order on the joined, upper-cased lines. A
 * spelled-out word is looked up here, and an unknown one gives null.
 */
const PHONETIC_LETTERS: Readonly<Record<string, string>> = Object.fromEntries(
  [
    ...['ALPHA', 'ALFA', 'BRAVO', 'CHARLIE', 'DELTA', 'ECHO', 'FOXTROT', 'GOLF', 'HOTEL', 'INDIA'],
    ...['JULIET', 'JULIETT', 'KILO', 'LIMA', 'MIKE', 'NOVEMBER', 'OSCAR', 'PAPA', 'QUEBEC'],
    ...['ROMEO', 'SIERRA', 'TANGO', 'UNIFORM', 'VICTOR', 'WHISKEY', 'XRAY', 'YANKEE', 'ZULU'],
  ].map((word) => [word, word.charAt(0)]),
);

/** The surest form first. */
const LETTER_FORMS = [
  /\bINFO(?:RMATION)?\s+([A-Z])\b/,
  /\bATIS\s+(?:INFO\s+)?([A-Z])\b/,
  /\bINFO(?:RMATION)?\s+([A-Z]{4,8})\b/,
];

/** The letter by which an ATIS text calls itself, spelled out or not. */
export function atisLetterFromText(lines: readonly string[]): string | null {
  const text = lines.join(' ').toUpperCase();
  for (const form of LETTER_FORMS) {
    // "INFORMATION X-RAY" already gives X in the first form, as the hyphen ends the word.
    const found = form.exec(text)?.[1];
    if (found) return found.length === 1 ? found : (PHONETIC_LETTERS[found] ?? null);
  }
  return null;
}
