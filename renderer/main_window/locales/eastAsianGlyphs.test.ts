/*
 * Checks that the bundled Japanese and Chinese fonts cover the glyphs the interface needs. It
 * reads the code points listed in the font stylesheet and compares them with what eastAsianGlyphs
 * returns for the language, so new text that needs an unlisted glyph fails here.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { eastAsianGlyphs } from '../../../scripts/assets/eastAsianGlyphs';

/**
 * The path is relative to the working directory, so the tests have to run from the project root.
 */
const fonts = readFileSync('renderer/main_window/styles/eastAsian/fonts.css', 'utf8');

// Each language is a test of its own, so a gap in one font does not hide a gap in the other.
test.each(['ja', 'zh'] as const)(
  'the fonts have every glyph of "%s"; if not, run scripts/assets/makeEastAsianFonts.ts',
  (language) => {
    // Picks the first font-face block whose text names a file such as ./ja. with the language
    // code. Without such a block the empty default leaves no code points, and the test then
    // reports each needed glyph instead of throwing.
    const [face = ''] = fonts.split('@font-face').filter((text) => text.includes(`./${language}.`));
    // Takes the hex digits right after each "U+", so "U+3042" gives "3042". Of a range such as
    // U+3042-3044 only the start would be taken, so the stylesheet must list code points one by
    // one, in lower case. With no match the result is null, which makes an empty set.
    const points = new Set(face.match(/(?<=U\+)[0-9a-f]+/g));
    // The glyph あ has code point 12354, which is "3042" in hex and so matches the stylesheet's
    // spelling. codePointAt also reads characters beyond U+FFFF whole, where charCodeAt would give
    // half of a surrogate pair.
    const isThere = (glyph: string) => points.has(glyph.codePointAt(0)?.toString(16) ?? '');
    // Comparing the missing glyphs with an empty list, rather than testing a boolean, makes a
    // failure print exactly which glyphs the font lacks.
    expect(eastAsianGlyphs(language).filter((glyph) => !isThere(glyph))).toEqual([]);
  },
);
