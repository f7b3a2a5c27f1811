import type { InfoSection } from './infoSection';

/** The radio frequencies and who answers on them. */
export const FrequenciesSection: InfoSection = null;
