import { isNewerVersion } from '@common/app/isNewerVersion';

/** Null when the feed has no such release; undefined while that is unknown. */
export type LatestVersion = string | null | undefined;

interface ChannelDecision {
  betaAvailable: boolean;
  betaEnabled: boolean;
  /** Updates come from the beta channel. */
  rc: boolean;
  allowDowngrade: boolean;
}

/**
 * A beta counts only while it is newer than the stable release. Who leaves the betas for an older
 * release may go back down to it.
 */
export function decideUpdateChannel({
  installed,
  latestStable,
  latestBeta,
  beta,
}: {
  installed: string;
  latestStable: LatestVersion;
  latestBeta: LatestVersion;
  /** The pilot's choice. */
  beta: boolean;
}): ChannelDecision {
  if (latestStable === undefined || latestBeta === undefined) {
    return { betaAvailable: beta, betaEnabled: beta, rc: beta, allowDowngrade: false };
  }
  const betaAvailable =
    latestBeta !== null && (latestStable === null || isNewerVersion(latestStable, latestBeta));
  const betaEnabled = beta && betaAvailable;
  const allowDowngrade =
    !betaEnabled && latestStable !== null && isNewerVersion(latestStable, installed);
  return { betaAvailable, betaEnabled, rc: betaEnabled, allowDowngrade };
}

/** The name under which the feed keeps the packages for one kind of machine. */
export function updateFeedChannel(platform: string, architecture: string, beta: boolean): string {
  const machine = platform === 'win32' ? 'win' : `${platform}-${architecture}`;
  return beta ? `${machine}-rc` : machine;
}
