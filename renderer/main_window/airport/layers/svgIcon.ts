/** A white picture on a square of 48 pixels; the style colours it. */
export const svgIcon = (shapes: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" fill="#fff">${shapes}</svg>`;
