import type { NavDataStatus } from '../nav/sources';

export type LoadingStep =
  'airports' | 'navaids' | 'waypoints' | 'airspaces' | 'airways' | 'config' | 'complete' | 'error';

/** One message of a running load; texts are translation keys. */
export interface LoadingProgress {
  step: LoadingStep;
  status: 'loading' | 'complete' | 'error';
  messageKey: string;
  messageParams?: Record<string, string | number>;
  /** Checking a cache, or reading files. */
  phase?: 'verifying' | 'loading';
  /** For a progress bar. */
  detail?: { current: number; total: number; label?: string; labelKey?: string };
  /** Records that a completed step loaded. */
  count?: number;
  error?: string;
  /** Translation key of a remedy. */
  hint?: string;
}

export type StartLoadingResult =
  { success: true; status: NavDataStatus } | { success: false; error: string };

export interface LoadingStatus {
  xplanePath: string | null;
  status: NavDataStatus;
}
