/*
 * Brings flight plans into the planner from a file dialog, a path or a link. Each way gets the
 * content or an error from `flightPlanAPI`, hands the content to `loadPlan` and shows a toast for
 * what went wrong. Faults travel as short codes until `faultText` puts them into words, while
 * `cause` keeps a failed read or download apart from content that holds no usable plan.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import type { LabelKey } from '@app/locales/localeTable';
import { importFmsText, type PlanTextFault } from '@app/planner/importFmsText';
import { cachedAirportList } from '@app/queries/useAirportList';
import { uncoverMap } from '@app/root/closeOpenDialog';
import { useAppStore } from '@app/stores/useAppStore';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';
import type { PlanFile } from '@common/plan/planFiles';
import { fileBaseName } from '@common/text/fileBaseName';
import { splitUrlHost } from '@common/text/splitUrlHost';
import { t } from 'i18next';
import { toast } from 'sonner';

/** Lets the pilot choose an `.fms` file and loads it into the planner. */
export async function openPlanFile(): Promise<void> {
  const file = await flightPlanAPI.openFile();
  if (!file) return;
  // With an error there is no content to load, so `loadPlan` runs only without one. The cause on
  // the next line splits the same two cases.
  const fault = file.error ?? loadPlan(file);
  const cause = file.error ? 'read_failed' : 'unreadable';
  if (fault) showFileError({ action: 'load_plan_file', cause }, file.fileName ?? '', fault);
}

/** Loads a plan that was opened through the system. */
export async function importPlanFile(path: string): Promise<void> {
  const answer = await flightPlanAPI.readFile(path);
  const fail = (cause: string, fault: string) =>
    showFileError({ action: 'import_plan_file', cause }, fileBaseName(path), fault);
  if (answer.error !== null) {
    fail('read_failed', answer.error);
    return;
  }
  const fault = loadPlan(answer);
  if (fault) fail('unreadable', fault);
  else showImported(answer);
}

/** Downloads the plan that a link names, once the pilot has agreed. */
export async function importPlanLink(url: string): Promise<void> {
  const { host, path } = splitUrlHost(url);
  // Stays pending until the dialog's side calls `resolve`. Nothing is downloaded before that, and
  // a no ends the import without a message.
  const isConfirmed = await new Promise<boolean>((resolve) => {
    const { requestConfirmation } = useAppStore.getState();
    requestConfirmation({ kind: 'import-url', url, host, path, resolve });
  });
  if (!isConfirmed) return;

  const answer = await flightPlanAPI.fetchRemote(url);
  const fail = (cause: string, fault: string) =>
    showPlanError(
      { action: 'import_plan_link', cause },
      t('appActions.importFailed', { host, reason: faultText(fault) }),
    );
  if (answer.error !== null) {
    fail('fetch_failed', answer.error);
    return;
  }
  const fault = loadPlan(answer);
  if (fault) fail('unreadable', fault);
  else showImported(answer);
  // Reached after an unreadable plan too, but not after a failed download, which has returned
  // above.
  appAPI.requestAttention();
}

/** Answers what is wrong with the file, if anything. */
function loadPlan({ content }: PlanFile): PlanTextFault | null {
  // A null fault means that the plan is loaded.
  const fault = importFmsText(content, cachedAirportList());
  const success = fault === null;
  // Counts both outcomes, but not files that could not be read or downloaded: these don't come
  // this far.
  trackEvent('flight_plan_file_loaded', { success });
  // Where there is room for one panel, it is the planner.
  if (success) {
    usePanelModeStore.getState().activatePanel('planner');
    // Not awaited, so that `loadPlan` can hand its fault back at once to callers that use it
    // without a promise.
    void uncoverMap();
  }
  return fault;
}

/**
 * Several codes share one text: `empty` reads like `noPlan`, and `not_allowed` like `read_failed`.
 * A code without an entry is shown to the pilot as it stands.
 */
const FAULT_KEYS: Record<string, LabelKey> = {
  noPlan: 'appActions.planFaults.noPlan',
  noAirports: 'appActions.planFaults.noAirports',
  too_large: 'appActions.planFaults.tooLarge',
  read_failed: 'appActions.planFaults.unreadable',
  not_allowed: 'appActions.planFaults.unreadable',
  empty: 'appActions.planFaults.noPlan',
};

/** A download can also fail with a text of its own. */
const faultText = (fault: string): string => {
  const key = FAULT_KEYS[fault];
  return key ? t(key) : fault;
};

function showFileError(context: ErrorContext, fileName: string, fault: string): void {
  const reason = faultText(fault);
  showPlanError(context, t('appActions.importFileFailed', { fileName, reason }));
}

function showImported({ fileName }: PlanFile): void {
  toast.success(t('appActions.importDone', { fileName }));
}

/**
 * Failures of files and links meet here, so they differ only in their context and message.
 */
function showPlanError(context: ErrorContext, message: string): void {
  showErrorToast('flight_plan', context, message);
}
