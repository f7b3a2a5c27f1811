/** The port on which X-Plane serves its web API unless it is told another. */
export const DEFAULT_WEB_API_PORT = 8086;
