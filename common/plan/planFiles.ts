import type { ExportFormat } from './exportTargets';

export interface PlanFile {
  content: string;
  fileName: string;
}

/** A file's text, or why there is none. */
export type FileReading =
  | { content: string; fileName: string; error: null }
  | { content: null; fileName: string | null; error: string };

/** The path that the pilot chose, and null when he cancelled, or why nothing was written. */
export type FileWriting = string | null | { error: 'write_failed' };

/** What can be wrong with a plan file; a download can also fail with a text of its own. */
export type PlanFileError = 'invalid_url' | 'empty' | 'not_allowed' | 'too_large' | 'read_failed';

export interface ExportPlanRequest {
  format: ExportFormat;
  filename: string;
  content: string;
}

export type ExportPlanErrorCode =
  'invalid' | 'no_xplane_path' | 'aircraft_not_found' | 'write_failed';

/** The written file, or why there is none. */
export type ExportPlanResult =
  { success: true; path: string } | { success: false; code: ExportPlanErrorCode; error: string };
