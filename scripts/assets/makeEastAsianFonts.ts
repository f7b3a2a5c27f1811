import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type EastAsianLanguage, eastAsianGlyphs } from './eastAsianGlyphs';

/**
 * Makes fonts of just the glyphs in which the program writes Japanese and Chinese, for systems that
 * have none. To be run again when the texts need others, with packages that only this needs:
 *
 *     npm install --no-save subset-font@2.9.0 fontkit@3.1.1 @fontsource/noto-sans-jp@5.3.1 @fontsource/noto-sans-sc@5.3.1
 */
const FOLDER = 'renderer/main_window/styles/eastAsian';
const SOURCES: Record<EastAsianLanguage, string> = {
  ja: 'noto-sans-jp/files/noto-sans-jp-japanese',
  zh: 'noto-sans-sc/files/noto-sans-sc-chinese-simplified',
};

type SubsetFont = (font: Buffer, text: string, to: { targetFormat: 'woff2' }) => Promise<Buffer>;
interface FontReader {
  create: (font: Buffer) => { hasGlyphForCodePoint: (point: number) => boolean };
}
const require = createRequire(import.meta.url);
const subsetFont: SubsetFont = require('subset-font');
const { create: readFont }: FontReader = require('fontkit');

const faces = await Promise.all(
  Object.entries(SOURCES).map(async ([language, source]) => {
    const glyphs = eastAsianGlyphs(language as EastAsianLanguage);
    const font = readFileSync(require.resolve(`@fontsource/${source}-400-normal.woff2`));
    const drawn = readFont(font);
    const missing = glyphs.filter(
      (glyph) => !drawn.hasGlyphForCodePoint(glyph.codePointAt(0) ?? 0),
    );
    if (missing.length > 0) throw new Error(`Write "${language}" without ${missing.join(' ')}`);
    const file = `${language}.woff2`;
    writeFileSync(
      `${FOLDER}/${file}`,
      await subsetFont(font, glyphs.join(''), { targetFormat: 'woff2' }),
    );
    const points = glyphs.map((glyph) => `U+${glyph.codePointAt(0)?.toString(16)}`);
    return `@font-face {
  font-family: "Noto Sans ${language}";
  font-display: swap;
  src: url("./${file}") format("woff2");
  unicode-range: ${points.join(', ')};
}
`;
  }),
);
writeFileSync(`${FOLDER}/fonts.css`, faces.join('\n'));
copyFileSync(require.resolve('@fontsource/noto-sans-jp/LICENSE'), `${FOLDER}/LICENSE`);
