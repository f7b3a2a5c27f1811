import type { InfoSection } from './infoSection';

/** The current conditions and the runways in use. */
export const WeatherSection: InfoSection = null;
