/*
 * Reads the stable and rc release manifests, decides from them which channel to follow, and has
 * that channel's manager check for and download an update, which is then held until the program
 * exits. The feed, its manager, the held update and the beta choice live in one closure; the
 * install state in the status store doubles as the lock against a second check. Checks by the
 * manager wait for startAutoUpdater, and installing needs applyReadyUpdateOnExit to be called on
 * the way out. With no openFeed, the manifests alone set the status.
 */
import { isPreRelease } from '@common/app/isNewerVersion';
import type { UpdateStatus } from '@common/app/updates';
import { createTimer, type Delay, delay } from '@common/async/timer';
import { errorText, toError } from '@common/text/errors';
import type { AppAnalytics } from '@core/analytics/appAnalytics';
import { jsonFile } from '@core/files/jsonFile';
import type { HttpClient } from '@core/http/proxyFetch';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { classifyUpdateError } from './classifyUpdateError';
import type { Update, UpdateFeed, UpdateManager } from './packages/updateManager';
import { fetchReleaseManifest } from './releaseManifest';
import { decideUpdateChannel, type LatestVersion, updateFeedChannel } from './updateChannel';
import { createUpdateStatusStore } from './updateStatusStore';

export interface UpdatesDeps {
  installedVersion: string;
  platform: NodeJS.Platform;
  architecture: string;
  /** Where the release manifests lie. */
  address: string;
  /** Null where the program can't replace itself, and only learns of new versions. */
  openFeed: ((feed: UpdateFeed) => UpdateManager) | null;
  /** Keeps the pilot's choice of betas. */
  choiceFile: string;
  http: Pick<HttpClient, 'fetchJson'>;
  analytics: Pick<AppAnalytics, 'track'>;
  logger: Logger;
  onStatus: (status: UpdateStatus) => void;
  /** Tells the pilot, who may be flying, that an update waits. */
  requestAttention: () => void;
  quit: () => void;
  startDelay?: Delay;
}

export type Updates = ReturnType<typeof createUpdates>;

/**
 * Four hours between looks at the manifests.
 */
const CHECK_INTERVAL_MS = 14_400_000;
const RETRY_MS = 600_000;
const BYTES_PER_MIB = 2 ** 20;
const MAX_REPORTED_MIB = 1000;
const betaChoice = z.object({ beta: z.boolean() });
/**
 * A held update counts as busy too, so no further check runs until a switch of feed sets the state
 * back to idle.
 */
const BUSY: UpdateStatus['install'][] = ['checking', 'downloading', 'ready'];

/** Keeps the program current: learns of new versions, and fetches and installs them where it can. */
export function createUpdates(deps: UpdatesDeps) {
  const { installedVersion, address, openFeed, choiceFile, analytics, logger } = deps;
  const startDelay = deps.startDelay ?? delay;
  const status = createUpdateStatusStore({ managed: openFeed !== null });
  const choice = jsonFile(choiceFile, betaChoice, logger.main);
  // Who runs a beta wants betas, until they say otherwise.
  let beta = choice.read()?.beta ?? isPreRelease(installedVersion);
  let latestStable: LatestVersion;
  let latestBeta: LatestVersion;
  let feed: UpdateFeed | null = null;
  let manager: UpdateManager | null = null;
  // Belongs to the current manager: switchFeed replaces the one and clears the other together.
  let readyUpdate: Update | null = null;
  let restartsAfterUpdate = false;
  const reportedFailures = new Set<string>();
  const retry = createTimer(startDelay, startUpdateCheckIfIdle);
  const nextCheck = createTimer(startDelay, () => {
    // Started again before the look, because startUpdateCheckIfIdle does nothing while this timer
    // isn't running.
    nextCheck.start(CHECK_INTERVAL_MS);
    void checkForUpdatesNow();
  });

  status.subscribe(deps.onStatus);
  status.subscribe(({ install, installVersion }, previous) => {
    if (install === previous.install) return;
    logger.main.info(`[AutoUpdate] ${install}${installVersion ? ` ${installVersion}` : ''}`);
  });

  async function checkForUpdatesNow(): Promise<UpdateStatus> {
    const [stable, rc] = await Promise.all([
      fetchReleaseManifest(`${address}/latest.json`, 'stable', deps),
      fetchReleaseManifest(`${address}/latest-rc.json`, 'rc', deps),
    ]);
    // A look that failed leaves what is known.
    if (stable !== undefined) latestStable = stable;
    if (rc !== undefined) latestBeta = rc;
    if (latestStable) status.patch({ latestVersion: latestStable });
    // Elsewhere the look for the update itself tells.
    if (!openFeed) {
      // A failed rc manifest alone is no error; the stable one decides.
      const hasFailed = stable === undefined;
      const error = hasFailed ? `No answer from ${address}` : null;
      status.patch({ install: hasFailed ? 'error' : 'idle', error });
    }
    // The feed is switched first, so that the check below uses the manager of the channel just
    // decided.
    applyUpdateChannel();
    startUpdateCheckIfIdle();
    // The check or download started above isn't awaited; its progress comes through the status.
    return status.get();
  }

  function applyUpdateChannel(): void {
    const decision = decideUpdateChannel({
      installed: installedVersion,
      latestStable,
      latestBeta,
      beta,
    });
    const { betaAvailable, betaEnabled, rc, allowDowngrade } = decision;
    // The choice is written back as false, so that later looks don't send this event again.
    if (beta && !betaEnabled) {
      analytics.track('beta_ended', {});
      chooseBeta(false);
    }
    status.patch({ betaAvailable, betaEnabled, latestBetaVersion: latestBeta ?? null });
    const channel = updateFeedChannel(deps.platform, deps.architecture, rc);
    switchFeed({ channel, allowDowngrade });
  }

  function chooseBeta(isWanted: boolean): void {
    beta = isWanted;
    choice.write({ beta: isWanted });
  }

  function switchFeed(next: UpdateFeed): void {
    if (!openFeed) return;
    const { channel, allowDowngrade } = next;
    // The same channel and direction keep the manager, so a periodic look leaves a running
    // download or a held update alone.
    if (channel === feed?.channel && allowDowngrade === feed.allowDowngrade) return;
    const suffix = allowDowngrade ? ' (back to the full release)' : '';
    logger.main.info(`[AutoUpdate] feed ${channel}${suffix}`);
    manager = openFeed(next);
    feed = next;
    readyUpdate = null;
    // A check or download under way isn't reset here: it finds the manager replaced and goes
    // through startAgain.
    if (status.get().install === 'ready') status.patch({ install: 'idle', installVersion: null });
  }

  function startUpdateCheckIfIdle(): void {
    if (!manager || !nextCheck.isRunning() || BUSY.includes(status.get().install)) return;
    retry.stop();
    void checkAndDownloadUpdate(manager);
  }

  async function checkAndDownloadUpdate(current: UpdateManager): Promise<void> {
    let stage: 'check' | 'download' = 'check';
    try {
      // Set before the first await, so that another call already finds the state busy.
      status.patch({ install: 'checking', error: null });
      const update = await current.check();
      if (current !== manager) return startAgain();
      if (!update) {
        status.patch({ install: 'up-to-date' });
        return;
      }
      status.patch({ install: 'downloading' });
      analytics.track('update_found', { method: 'auto' });
      stage = 'download';
      await current.download(update);
      if (current !== manager) return startAgain();
      holdUpdate(update);
    } catch (error) {
      reportFailure(stage, error);
      retry.start(RETRY_MS);
    }
  }

  /** The channel was changed meanwhile, and what was found there is of no use now. */
  function startAgain(): void {
    // Without idle here, the state would still be checking or downloading, and the next line would
    // start nothing.
    status.patch({ install: 'idle' });
    startUpdateCheckIfIdle();
  }

  function holdUpdate(update: Update): void {
    readyUpdate = update;
    status.patch({ install: 'ready', installVersion: update.version });
    // The size is rounded up and capped: 10,485,761 bytes, one more than 10 MiB, is reported as
    // 11, and anything above 1000 MiB as 1000.
    analytics.track('update_downloaded', {
      kind: 'full',
      size_mb: Math.min(Math.ceil(update.size / BYTES_PER_MIB), MAX_REPORTED_MIB),
      downgrade: update.isDowngrade,
    });
    deps.requestAttention();
  }

  function reportFailure(stage: 'check' | 'download', error: unknown): void {
    const message = errorText(error);
    const reason = classifyUpdateError(message);
    status.patch({ install: 'error', error: message });
    if (reason === 'network') logger.main.warn(`[AutoUpdate] ${message}`);
    else logger.main.error(`[AutoUpdate] ${message}`, toError(error));

    // A pair of stage and reason, such as 'download network', is tracked once, though the retry
    // after ten minutes may fail the same way again.
    const failure = `${stage} ${reason}`;
    if (reportedFailures.has(failure)) return;
    reportedFailures.add(failure);
    analytics.track('update_failed', { stage, reason });
  }

  return {
    status: status.get,
    checkForUpdatesNow,

    /** From now on the program looks for updates by itself, and installs them where it can. */
    startAutoUpdater(): void {
      if (nextCheck.isRunning()) return;
      // The first look by this timer comes after four hours; an earlier one takes a call of
      // checkForUpdatesNow.
      nextCheck.start(CHECK_INTERVAL_MS);
      logger.main.info(`Auto-updater initialized (${address}/updates)`);
    },

    setBetaUpdates(isWanted: boolean): void {
      // Betas can't be chosen while none is offered, but can be given up at any time.
      if (isWanted && !status.get().betaAvailable) return;
      analytics.track('beta_toggled', { enabled: isWanted });
      chooseBeta(isWanted);
      applyUpdateChannel();
      startUpdateCheckIfIdle();
    },

    /** Quits to start again as the new version; false while none waits. */
    installUpdate(): boolean {
      if (!readyUpdate) return false;
      // A plain quit leaves this false, and the manager is then told not to restart.
      restartsAfterUpdate = true;
      deps.quit();
      return true;
    },

    applyReadyUpdateOnExit(): void {
      if (!readyUpdate) return;
      // Cleared first, so that a second call on the way out applies nothing.
      readyUpdate = null;
      manager?.applyAfterExit({ restarts: restartsAfterUpdate });
    },

    /** What usage events tell of updates. */
    usageProperties: () => ({ update_channel: feed?.channel ?? null, beta_enabled: beta }),
  };
}
