/** What controllers write in other languages and ways, and the word that the reader knows. */
const SPELLINGS: [RegExp, string][] = [
  [/\bPIST[AE]\b/g, 'RUNWAY'],
  [/\bPIST[AE]S\b/g, 'RUNWAYS'],
  [/\bE[MN] (?:SERVICE|SERVICIO|USO)\b/g, 'IN USE'],
  [/\b(?:ATTERRISSAGE|ATERRIZAJE|POUSO)S?\b/g, 'LANDING'],
  [/\b(?:DECOLLAGES?|DESPEGUES?|DECOLAGE(?:M|NS)|T\/O)(?!\w)/g, 'TAKEOFF'],
  [/\bAPPROCHES?\b/g, 'APPROACH'],
  [/\b(?:POUR|PARA)\b/g, 'FOR'],
  [/(?<=\d[LRC]?) (?:ET|E|Y) (?=(?:RUNWAY )?\d)/g, ' AND '],
  [/(?<=\b\d{1,2})\s+(?:(L)EFT|(R)IGHT|(C)ENT(?:ER|RE))\b/g, '$1$2$3'],
  [/(?<=\b(\d{1,2})[LRC]) (AND|OR) ([LRC])\b/g, ' $2 $1$3'],
];

/** An ATIS in capitals without accents, with one spelling for every word that tells of runways. */
export const plainAtisText = (lines: readonly string[]): string =>
  SPELLINGS.reduce(
    (text, [spelling, known]) => text.replace(spelling, known),
    lines.join(' ').normalize('NFD').replace(/\p{M}/gu, '').toUpperCase(),
  );
