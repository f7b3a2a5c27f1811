/*
 * Takes dropped paths through analysis, password prompts, preparation and installation, and hands
 * a screen the state and actions for them. `start` calls `analyze`, which either stores the found
 * add-ons with a first choice or opens a prompt that leads back into `analyze` with the same
 * paths; `install` then sends the chosen tasks. Finds and choice live in the add-on manager's
 * store, while prompt, unread archives and outcome are the hook's own state. An analysis that ends
 * after its screen is gone leaves the store alone, and an installation then reports through the
 * `Elsewhere` functions.
 */
import { InstallerRequestError } from '@app/addons/addonErrors';
import { useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import {
  addonSourceKind,
  addonTypeAnalyticsValue,
  analysisErrorAnalyticsCode,
  installErrorAnalyticsCode,
} from '@app/analytics/addonValues';
import { trackEvent } from '@app/analytics/trackEvent';
import { showNavFileFaults } from '@app/ui/showNavFileFaults';
import type { InstallTask } from '@common/addons/installTask';
import { withoutOtherParts } from '@common/addons/volumeNames';
import { useRef, useState } from 'react';
import {
  type UnreadArchive,
  useAnalyzeArchives,
  useInstallAddons,
  useIsInstalling,
  usePrepareInstall,
} from './installerQueries';
import { type InstallOutcome, showFailureElsewhere, showOutcomeElsewhere } from './installOutcome';
import { chooseAddons } from './sameTargets';
import { useIsShown } from './useIsShown';

/**
 * The third wrong password ends the asking: the first two reopen the prompt with `attempts` 1 and
 * 2, and at the next one 2 + 1 < 3 fails.
 */
export const MAX_PASSWORD_ATTEMPTS = 3;

interface PasswordPrompt {
  /** Of the archive. */
  path: string;
  /** How many passwords have been wrong. */
  attempts: number;
  /** All that the pilot has chosen. */
  paths: readonly string[];
}

/**
 * Both are set together because the chosen ids refer to tasks of this very list.
 */
const keepFound = (foundAddons: readonly InstallTask[], chosenAddonIds: ReadonlySet<string>) =>
  useAddonManagerStore.setState({ foundAddons, chosenAddonIds });

/** From what a pilot drops to what is installed: looks into it, asks for passwords, and installs. */
export function useInstaller() {
  const analysis = useAnalyzeArchives();
  const preparation = usePrepareInstall();
  const installation = useInstallAddons();
  const isInstalling = useIsInstalling();
  const isShown = useIsShown();

  // By archive path. They stay for the repeated analyses of one selection, so an archive unlocked
  // earlier isn't asked for again when the next one turns out to be locked.
  const passwords = useRef<Record<string, string>>({});
  const tasks = useAddonManagerStore((state) => state.foundAddons);
  const selected = useAddonManagerStore((state) => state.chosenAddonIds);
  const [prompt, setPrompt] = useState<PasswordPrompt | null>(null);
  const [unread, setUnread] = useState<readonly UnreadArchive[]>([]);
  const [outcome, setOutcome] = useState<InstallOutcome | null>(null);

  async function analyze(paths: readonly string[], attempts = 0): Promise<void> {
    const [firstPath = ''] = paths;
    const trackFailure = (error: InstallerRequestError | null) =>
      trackEvent('addon_detected', {
        result: 'error',
        reason: analysisErrorAnalyticsCode(error?.code),
        source: addonSourceKind(firstPath, error?.folder ?? false),
        files: paths.length,
      });
    try {
      const { addons, unread: failed } = await analysis.mutateAsync({
        filePaths: paths,
        passwords: { ...passwords.current },
      });
      setPrompt(null);
      // Appended, not replaced: `analyzeOthers` runs a further analysis for the same drop, and
      // what failed before it must stay listed. `start` empties the list.
      setUnread((former) => [...former, ...failed]);
      // When every path failed there is nothing to prepare, and the add-ons found earlier stay in
      // the store.
      if (failed[0] && failed.length === paths.length) {
        trackFailure(failed[0].error);
        return;
      }
      const found = addons.length > 0 ? await preparation.mutateAsync(addons) : [];
      // Who has left may have another archive looked into by now.
      if (isShown.current) {
        keepFound(found, chooseAddons(found));
      }
      trackEvent('addon_detected', {
        result: found.length > 0 ? 'recognized' : 'unrecognized',
        reason: found.length > 0 ? null : 'no_addon_found',
        source: addonSourceKind(firstPath, addons[0]?.sourceFormat === 'folder'),
        files: paths.length,
      });
    } catch (error) {
      const failure = error instanceof InstallerRequestError ? error : null;
      // An error that names no archive is put down to the first path.
      const path = failure?.details.path ?? firstPath;
      if (failure?.code === 'PASSWORD_REQUIRED') {
        // A locked archive stops the whole analysis, so all paths are kept to be looked into again
        // with the password.
        setPrompt({ path, attempts: 0, paths });
        return;
      }
      const isWrongPassword = failure?.code === 'INVALID_PASSWORD';
      // Otherwise the next analysis would send the same wrong password again.
      if (isWrongPassword) delete passwords.current[path];
      if (isWrongPassword && attempts + 1 < MAX_PASSWORD_ATTEMPTS) {
        setPrompt({ path, attempts: attempts + 1, paths });
        return;
      }
      setPrompt(null);
      trackFailure(failure);
      // Any other error ends here and reaches the screen as `analysisError`. Only a password that
      // was wrong too often lets the remaining paths go on.
      if (!isWrongPassword) return;
      setUnread((former) => [...former, { path, error: failure }]);
      analyzeOthers(path, paths);
    }
  }

  /** Goes on without an archive that stays locked. */
  function analyzeOthers(lockedPath: string, paths: readonly string[]): void {
    // With no other path left no new analysis would replace the old error, and it would still be
    // shown.
    analysis.reset();
    const others = paths.filter((path) => path !== lockedPath);
    if (others.length > 0) void analyze(others);
  }

  function start(paths: string[]): void {
    if (paths.length === 0) return;
    setOutcome(null);
    setUnread([]);
    preparation.reset();
    installation.reset();
    void analyze(withoutOtherParts(paths));
  }

  function enterPassword(password: string): void {
    if (!prompt) return;
    passwords.current[prompt.path] = password;
    void analyze(prompt.paths, prompt.attempts);
  }

  // An archive given up here is skipped without being listed in `unread`, unlike one whose
  // password was wrong too often.
  function cancelPassword(): void {
    if (!prompt) return;
    delete passwords.current[prompt.path];
    setPrompt(null);
    analyzeOthers(prompt.path, prompt.paths);
  }

  async function install(): Promise<void> {
    const chosen = tasks.filter(({ id }) => selected.has(id));
    if (chosen.length === 0) return;
    setOutcome(null);
    try {
      const results = await installation.mutateAsync(chosen);
      for (const { id, addonType } of chosen) {
        // Matched by id, not by position; a task without a result counts as failed.
        const result = results.find(({ taskId }) => taskId === id);
        trackEvent('addon_installed', {
          type: addonTypeAnalyticsValue[addonType],
          success: result?.success ?? false,
          error_code: result?.success
            ? null
            : installErrorAnalyticsCode(result && !result.success ? result.errorCode : null),
        });
      }
      setOutcome({ tasks: chosen, results });
      // Only after an answer. If the request itself fails, finds and choice stay, so that the
      // pilot can start again from them.
      keepFound([], new Set());
      if (!isShown.current) showOutcomeElsewhere({ tasks: chosen, results });
    } catch (error) {
      const code = error instanceof InstallerRequestError ? error.code : null;
      for (const { addonType } of chosen) {
        trackEvent('addon_installed', {
          type: addonTypeAnalyticsValue[addonType],
          success: false,
          error_code: installErrorAnalyticsCode(code),
        });
      }
      if (!isShown.current) showFailureElsewhere(error);
    }
    // Comes after success and failure alike, since it stands behind the `try`.
    if (chosen.some(({ addonType }) => addonType === 'Navdata')) {
      showNavFileFaults((await appAPI.getLoadingStatus()).status);
    }
  }

  function clear(): void {
    keepFound([], new Set());
    setOutcome(null);
    setUnread([]);
    for (const request of [analysis, preparation, installation]) request.reset();
  }

  const isAnalyzing = analysis.isPending || preparation.isPending;
  // `analysisError` is null while a prompt is open, because the request that led to the prompt
  // ended in an error too, which the prompt already answers.
  return {
    tasks,
    selected,
    prompt,
    outcome,
    isAnalyzing,
    isInstalling,
    isBusy: isAnalyzing || isInstalling,
    /** Archives that can't be read, or whose password was wrong too often. */
    unread,
    /** Of the last files, those that hold no add-on. */
    unknown: analysis.data?.unknown ?? [],
    analysisError: prompt ? null : (analysis.error ?? preparation.error),
    installError: installation.error,
    start,
    enterPassword,
    cancelPassword,
    install,
    clear,
    changeTask: (id: string, change: Partial<Pick<InstallTask, 'installMode' | 'variant'>>) =>
      keepFound(
        tasks.map((task) => (task.id === id ? { ...task, ...change } : task)),
        selected,
      ),
    select: (id: string, isSelected: boolean) => {
      // A copy, as the store's set is read-only and a changed choice must be a new object for
      // subscribers to notice it.
      const ids = new Set(selected);
      if (isSelected) ids.add(id);
      else ids.delete(id);
      keepFound(tasks, ids);
    },
  };
}
