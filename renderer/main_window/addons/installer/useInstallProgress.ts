import type { InstallProgress } from '@common/addons/installTask';
import { useEffect, useState } from 'react';

/** The latest that the running installation has told of itself. */
export function useInstallProgress(): InstallProgress | null {
  const [progress, setProgress] = useState<InstallProgress | null>(null);
  useEffect(() => addonManagerAPI.installer.onProgress(setProgress), []);
  return progress;
}
