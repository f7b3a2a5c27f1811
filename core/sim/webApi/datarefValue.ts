import type { DatarefValue } from '@common/sim/simActions';

/** Lists are taken as they are: the simulator leaves gaps where it has no number. */
export const isDatarefValue = (value: unknown): value is DatarefValue =>
  typeof value === 'number' || typeof value === 'string' || Array.isArray(value);
