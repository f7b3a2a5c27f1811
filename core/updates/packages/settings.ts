/**
 * Public half of the key that releases are signed with, as `scripts/signRelease.ts` prints it. A build
 * without one can check no package, and so installs none.
 */
export const UPDATE_PUBLIC_KEY: string = import.meta.env.VITE_UPDATE_PUBLIC_KEY ?? '';
