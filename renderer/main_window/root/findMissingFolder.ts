/**
 * Where X-Plane was at the last start and is no more, as on a drive that isn't plugged in; empty
 * before the first choice, and null when all is well.
 */
export async function findMissingFolder(): Promise<string | null> {
  if (await appAPI.isSetupComplete()) return null;
  return (await xplaneAPI.getActiveInstallation())?.path ?? '';
}
