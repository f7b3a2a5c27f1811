/** Whether `other` is newer than `current`. A release is newer than its own pre-releases. */
export function isNewerVersion(current: string, other: string): boolean {
  const [currentParts, otherParts] = [versionParts(current), versionParts(other)];
  const difference = otherParts
    .map((part, index) => part - (currentParts[index] ?? 0))
    .find((step) => step !== 0);
  if (difference !== undefined) return difference > 0;
  return isPreRelease(current) && !isPreRelease(other);
}

/** Major, minor and patch; what is missing or no number counts as 0. */
function versionParts(version: string): number[] {
  const [release = ''] = version.replace(/^v/, '').split('-');
  const parts = release.split('.');
  return [0, 1, 2].map((index) => Number.parseInt(parts[index] ?? '', 10) || 0);
}

export const isPreRelease = (version: string) => version.includes('-');
