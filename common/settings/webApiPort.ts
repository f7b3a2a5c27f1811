/** The port on which X-Plane serves its web API unless it is told another. */
export const DEFAULT_WEB_API_PORT = 8086;

export const WEB_API_PORT_RANGE = { min: 1024, max: 65_535 };

/** The port that a text names; null for any other text. */
export function parseWebApiPort(text: string): number | null {
  const port = text.trim() === '' ? Number.NaN : Number(text.normalize('NFKC'));
  const { min, max } = WEB_API_PORT_RANGE;
  return Number.isInteger(port) && port >= min && port <= max ? port : null;
}
