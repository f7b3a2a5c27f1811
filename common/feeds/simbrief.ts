import type { SimbriefOfp } from '../plan/simbriefOfp';

/** Where pilots get an account. */
export const SIMBRIEF_HOME = 'https://www.simbrief.com/home/';

export const SIMBRIEF_ERROR_CODES = [
  'invalid_user',
  'unknown_user',
  'no_plan',
  /** For a reason of its own, which the message tells. */
  'refused',
  'bad_response',
  'network',
] as const;
export type SimbriefErrorCode = (typeof SIMBRIEF_ERROR_CODES)[number];

export type SimbriefOfpResult =
  { success: true; data: SimbriefOfp } | { success: false; code: SimbriefErrorCode; error: string };

/** One of a briefing's flight plan files, and where it is wanted. */
export interface SimbriefFmsDownloadRequest {
  url: string;
  targetDir: string;
  filename: string;
}

export type SimbriefFmsDownloadResult =
  { success: true; path: string } | { success: false; error: string };
