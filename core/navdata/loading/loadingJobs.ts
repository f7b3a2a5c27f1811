import { clearAirports, rebuildAirports } from '../airports/rebuildAirports';
import { clearNavTable, reloadNavTable } from './navTableJobs';
import { readAptMetaRecords, readAtcControllers, readHoldingPatterns } from './recordFiles';

/** All that a loading thread can be asked to do. */
export const loadingJobs = {
  rebuildAirports,
  clearAirports,
  reloadNavTable,
  clearNavTable,
  readAtcControllers,
  readHoldingPatterns,
  readAptMetaRecords,
};

export type LoadingJobs = typeof loadingJobs;
export type LoadingJobName = keyof LoadingJobs;
