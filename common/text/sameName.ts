/** For names that somebody typed, or an assistant. */
export const sameName = (one: string, other: string): boolean =>
  one.trim().toUpperCase() === other.trim().toUpperCase();
