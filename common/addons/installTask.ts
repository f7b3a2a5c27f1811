import type { DetectedAddon, NavdataInfo } from './detectedAddon';

/** An add-on with the place that it goes to. */
export interface InstallTask extends DetectedAddon {
  targetPath: string;
  /** Something stands at the target already. */
  conflictExists: boolean;
  /** What stands there is protected by the pilot against changes. */
  isLocked: boolean;
  installMode: 'fresh' | 'overwrite' | 'clean';
  /** What a clean install keeps of the old one. */
  backupOptions: {
    liveries: boolean;
    configFiles: boolean;
    configPatterns: string[];
    navdata: boolean;
  };
  /** False until the pilot has agreed to a very large add-on. */
  sizeConfirmed: boolean;
  existingVersion: string | null;
  existingNavdata: NavdataInfo | null;
  /** The root of the chosen variant; null installs the pack as it comes. */
  variant: string | null;
}

export type InstallTaskResult = { taskId: string; backupPath: string | null } & (
  | { success: true; verificationStats: ExtractStats }
  | {
      success: false;
      error: string;
      errorCode: string;
      errorParams?: Record<string, string | number>;
    }
);

/** Counts of files. */
export interface ExtractStats {
  totalFiles: number;
  verifiedFiles: number;
  failedFiles: number;
  skippedFiles: number;
}

export interface InstallProgress {
  phase: 'extracting' | 'finalizing';
  overallPercent: number;
  currentTaskIndex: number;
  totalTasks: number;
  currentTaskName: string;
  /** The file that was just written, relative to its add-on. */
  currentFile: string | null;
  bytesProcessed: number;
  bytesTotal: number;
}
