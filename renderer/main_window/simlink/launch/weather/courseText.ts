/** Always three figures. */
export const courseText = (degrees: number): string =>
  `${String(Math.round(degrees)).padStart(3, '0')}°`;
