import type { InfoSection } from './infoSection';

/** The published charts. */
export const ChartsSection: InfoSection = null;
