/*
 * Checks the colours in theme.css as text, without a browser. readTheme collects the colours of
 * one theme by role, luminance and contrast compute how well two of them can be told apart, and
 * the tests compare the result with a minimum and the title bar's constants with the style sheet.
 */
import { readFileSync } from 'node:fs';
import { TITLE_BAR_COLORS } from '@common/app/titleBarColors';
import { expect, test } from 'vitest';

const css = readFileSync(new URL('./theme.css', import.meta.url), 'utf8');

function readTheme(selector: string): Map<string, string> {
  // Takes the first block that opens with this selector, up to the next closing brace, so a nested
  // rule would cut it short. Only values written as six lower-case hex digits are collected.
  const start = css.indexOf(`${selector} {`);
  const block = css.slice(start, css.indexOf('}', start));
  return new Map(
    [...block.matchAll(/--([\w-]+): (#[0-9a-f]{6});/g)].map(([, role = '', hex = '']) => [
      role,
      hex,
    ]),
  );
}

function luminance(hex: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => {
    // Undoes the sRGB curve before weighing the channels: 80 in hex is 128 / 255 = 0.50, but only
    // about 0.22 as light.
    const channel = Number.parseInt(hex.slice(at, at + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/**
 * The order of the colours doesn't matter. Black and white give 1.05 / 0.05 = 21, two equal
 * colours 1.
 */
function contrast(one: string, other: string): number {
  const [darker = 0, lighter = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

test.each(['dark', 'light'] as const)('the window buttons stand on the bar: %s', (name) => {
  expect(TITLE_BAR_COLORS[name].ground).toBe(readTheme(`.${name}`).get('popover'));
});

const surfaces = ['background', 'popover', 'card', 'secondary', 'accent', 'muted'];
const texts = ['foreground', 'muted-foreground'];
const colouredTexts = [
  ...['primary', 'destructive', 'success', 'warning', 'info', 'route'],
  ...['emerald', 'sky', 'amber', 'red', 'fuchsia', 'blue', 'orange', 'pink', 'teal'].map(
    (category) => `cat-${category}`,
  ),
];
/**
 * Pairs of text and surface, 47 in all: 2 texts on 6 surfaces, 15 coloured texts on 2, and 5 fills
 * with their own foreground.
 */
const readable = [
  ...texts.flatMap((text) => surfaces.map((surface) => [text, surface])),
  ...colouredTexts.flatMap((text) => ['popover', 'card'].map((surface) => [text, surface])),
  ...['primary', 'destructive', 'secondary', 'accent', 'tooltip'].map((fill) => [
    `${fill}-foreground`,
    fill,
  ]),
];

test.each(['.dark', '.light'])('every text of the theme %s is readable on its surface', (name) => {
  const theme = readTheme(name);
  const faint = readable.filter(([text = '', surface = '']) => {
    const [textColour, surfaceColour] = [theme.get(text), theme.get(surface)];
    // A role missing from the theme counts as unreadable, so a renamed colour fails here and isn't
    // skipped. WCAG asks for 4.5 for text of normal size.
    return !textColour || !surfaceColour || contrast(textColour, surfaceColour) < 4.5;
  });
  expect(faint).toEqual([]);
});
