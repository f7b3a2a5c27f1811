import { trackEvent } from '@app/analytics/trackEvent';
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';
import { toast } from 'sonner';
import { importFmsText } from './importFmsText';

interface PlanFile {
  content: string;
  fileName: string;
}

type PlanFileAnswer = (PlanFile & { error: null }) | { error: string };

/** Lets the pilot choose an `.fms` file and loads it into the planner. */
export async function openPlanFile(): Promise<void> {
  const file = (await flightPlanAPI.openFile()) as PlanFile | null;
  if (!file || loadPlan(file)) return;
  showPlanError({ action: 'load_plan_file', cause: 'unreadable' }, t('toolbar.loadPlanFailed'));
}

/** Loads a plan that was opened through the system. */
export async function importPlanFile(path: string): Promise<void> {
  const answer = (await flightPlanAPI.readFile(path)) as PlanFileAnswer;
  const fail = (cause: string) =>
    showPlanError({ action: 'import_plan_file', cause }, t('appActions.importFileFailed'));
  if (answer.error !== null) fail('read_failed');
  else if (loadPlan(answer)) showImported(answer);
  else fail('unreadable');
}

/** Downloads the plan that a link names, once the pilot has agreed. */
export async function importPlanLink(url: string): Promise<void> {
  const { host, path } = splitAddress(url);
  const isConfirmed = await new Promise<boolean>((resolve) => {
    const { requestConfirmation } = useAppStore.getState();
    requestConfirmation({ kind: 'import-url', url, host, path, resolve });
  });
  if (!isConfirmed) return;

  const answer = (await flightPlanAPI.fetchRemote(url)) as PlanFileAnswer;
  const fail = (cause: string) =>
    showPlanError({ action: 'import_plan_link', cause }, t('appActions.importFailed', { host }));
  if (answer.error !== null) {
    fail('fetch_failed');
    return;
  }
  if (loadPlan(answer)) showImported(answer);
  else fail('unreadable');
  appAPI.requestAttention();
}

/** Answers false when the file is no flight plan. */
function loadPlan({ content }: PlanFile): boolean {
  const success = importFmsText(content, cachedAirportList());
  trackEvent('flight_plan_file_loaded', { success });
  return success;
}

function showImported({ fileName }: PlanFile): void {
  toast.success(t('appActions.importDone', { fileName }));
}

function showPlanError(context: ErrorContext, message: string): void {
  showErrorToast('flight_plan', context, message);
}

/** What is no address counts as a host. */
function splitAddress(url: string): { host: string; path: string } {
  const address = URL.parse(url);
  return address ? { host: address.host, path: address.pathname } : { host: url, path: '' };
}
