import type { InfoSection } from './infoSection';

/** The runways, with the navigation aids of their ends. */
export const RunwaysSection: InfoSection = null;
