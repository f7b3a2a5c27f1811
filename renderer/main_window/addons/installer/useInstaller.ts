import { InstallerRequestError } from '@app/addons/addonErrors';
import {
  addonSourceKind,
  addonTypeAnalyticsValue,
  analysisErrorAnalyticsCode,
  installErrorAnalyticsCode,
} from '@app/analytics/addonValues';
import { trackEvent } from '@app/analytics/trackEvent';
import type { InstallTask } from '@common/addons/installTask';
import { useRef, useState } from 'react';
import {
  useAnalyzeArchives,
  useInstallAddons,
  useIsInstalling,
  usePrepareInstall,
} from './installerQueries';
import { type InstallOutcome, showFailureElsewhere, showOutcomeElsewhere } from './installOutcome';
import { useIsShown } from './useIsShown';

export const MAX_PASSWORD_ATTEMPTS = 3;

interface PasswordPrompt {
  /** Of the archive. */
  path: string;
  /** How many passwords have been wrong. */
  attempts: number;
}

/** From what a pilot drops to what is installed: looks into it, asks for passwords, and installs. */
export function useInstaller() {
  const analysis = useAnalyzeArchives();
  const preparation = usePrepareInstall();
  const installation = useInstallAddons();
  const isInstalling = useIsInstalling();
  const isShown = useIsShown();

  const passwords = useRef<Record<string, string>>({});
  const [tasks, setTasks] = useState<readonly InstallTask[]>([]);
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const [prompt, setPrompt] = useState<PasswordPrompt | null>(null);
  const [analyzed, setAnalyzed] = useState<{ paths: string[]; foundNothing: boolean } | null>(null);
  const [hasTooManyAttempts, setTooManyAttempts] = useState(false);
  const [outcome, setOutcome] = useState<InstallOutcome | null>(null);

  async function analyze(paths: string[], attempts: number): Promise<void> {
    const [firstPath = ''] = paths;
    try {
      const addons = await analysis.mutateAsync({
        filePaths: paths,
        passwords: { ...passwords.current },
      });
      setPrompt(null);
      const found = addons.length > 0 ? await preparation.mutateAsync(addons) : [];
      setTasks(found);
      setSelected(new Set(found.map(({ id }) => id)));
      setAnalyzed({ paths, foundNothing: found.length === 0 });
      trackEvent('addon_detected', {
        result: found.length > 0 ? 'recognized' : 'unrecognized',
        reason: found.length > 0 ? null : 'no_addon_found',
        source: addonSourceKind(firstPath, addons[0]?.sourceFormat === 'folder'),
        files: paths.length,
      });
    } catch (error) {
      const failure = error instanceof InstallerRequestError ? error : null;
      const path = failure?.details.path ?? firstPath;
      if (failure?.code === 'PASSWORD_REQUIRED') {
        setPrompt({ path, attempts });
        return;
      }
      const isWrongPassword = failure?.code === 'INVALID_PASSWORD';
      if (isWrongPassword) delete passwords.current[path];
      if (isWrongPassword && attempts + 1 < MAX_PASSWORD_ATTEMPTS) {
        setPrompt({ path, attempts: attempts + 1 });
        return;
      }
      setPrompt(null);
      setTooManyAttempts(isWrongPassword);
      trackEvent('addon_detected', {
        result: 'error',
        reason: analysisErrorAnalyticsCode(failure?.code),
        source: addonSourceKind(firstPath, failure?.folder ?? false),
        files: paths.length,
      });
    }
  }

  function start(paths: string[]): void {
    if (paths.length === 0) return;
    setOutcome(null);
    setTooManyAttempts(false);
    setAnalyzed({ paths, foundNothing: false });
    preparation.reset();
    installation.reset();
    void analyze(paths, 0);
  }

  function enterPassword(password: string): void {
    if (!prompt) return;
    passwords.current[prompt.path] = password;
    void analyze(analyzed?.paths ?? [prompt.path], prompt.attempts);
  }

  function cancelPassword(): void {
    if (prompt) delete passwords.current[prompt.path];
    setPrompt(null);
    analysis.reset();
    setAnalyzed(null);
  }

  async function install(): Promise<void> {
    const chosen = tasks.filter(({ id }) => selected.has(id));
    if (chosen.length === 0) return;
    setOutcome(null);
    try {
      const results = await installation.mutateAsync(chosen);
      for (const { id, addonType } of chosen) {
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
  }

  function clear(): void {
    setTasks([]);
    setSelected(new Set());
    setOutcome(null);
    setAnalyzed(null);
    setTooManyAttempts(false);
    for (const request of [analysis, preparation, installation]) request.reset();
  }

  const isAnalyzing = analysis.isPending || preparation.isPending;
  return {
    tasks,
    selected,
    prompt,
    outcome,
    isAnalyzing,
    isInstalling,
    isBusy: isAnalyzing || isInstalling,
    /** The last files hold no add-on. */
    foundNothing: analyzed?.foundNothing === true,
    hasTooManyAttempts,
    analysisError: prompt ? null : (analysis.error ?? preparation.error),
    installError: installation.error,
    start,
    enterPassword,
    cancelPassword,
    install,
    clear,
    changeTask: (id: string, change: Partial<Pick<InstallTask, 'installMode' | 'variant'>>) =>
      setTasks((former) => former.map((task) => (task.id === id ? { ...task, ...change } : task))),
    select: (id: string, isSelected: boolean) =>
      setSelected((former) => {
        const ids = new Set(former);
        if (isSelected) ids.add(id);
        else ids.delete(id);
        return ids;
      }),
  };
}
