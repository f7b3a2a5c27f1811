/**
 * Each type is drawn from its list, so a value added there widens the type too.
 */
export const THEMES = ['light', 'dark', 'system'] as const;
export const FONT_SIZES = ['small', 'medium', 'large'] as const;
export const CLOCK_MODES = ['zulu', 'local'] as const;

export type Theme = (typeof THEMES)[number];
export type FontSize = (typeof FONT_SIZES)[number];
export type ClockMode = (typeof CLOCK_MODES)[number];
