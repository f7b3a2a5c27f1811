import { isFromFormerInstaller } from './packages/program';

/** How this installation came to be, for the usage figures. */
export function detectInstallKind({
  isPackaged,
  isManaged,
  platform,
  execPath,
  env,
}: {
  isPackaged: boolean;
  /** The program can replace itself. */
  isManaged: boolean;
  platform: NodeJS.Platform;
  execPath: string;
  env: NodeJS.ProcessEnv;
}): string {
  if (!isPackaged) return 'dev';
  if (isManaged) return 'self_updating';
  if (isFromFormerInstaller(execPath, platform)) return 'installer_legacy';
  if (platform === 'darwin') return 'disk_image';
  return platform === 'linux' && env.APPIMAGE ? 'appimage_legacy' : 'other';
}
