/**
 * The title bar's ground in each theme, and what the system draws on it: its own buttons, brighter
 * while the window has the focus.
 */
export const TITLE_BAR_COLORS = {
  dark: { ground: '#131920', symbols: '#e4e9f0', inactiveSymbols: '#7c8594' },
  light: { ground: '#ffffff', symbols: '#151c25', inactiveSymbols: '#8a94a0' },
} as const;
