import { trackEvent } from '@app/analytics/trackEvent';
import { importFmsText } from '@app/planner/importFmsText';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';
import type { PlanFile } from '@common/plan/planFiles';
import { splitUrlHost } from '@common/text/splitUrlHost';
import { t } from 'i18next';
import { toast } from 'sonner';

/** Lets the pilot choose an `.fms` file and loads it into the planner. */
export async function openPlanFile(): Promise<void> {
  const file = await flightPlanAPI.openFile();
  if (!file || loadPlan(file)) return;
  showPlanError({ action: 'load_plan_file', cause: 'unreadable' }, t('toolbar.loadPlanFailed'));
}

/** Loads a plan that was opened through the system. */
export async function importPlanFile(path: string): Promise<void> {
  const answer = await flightPlanAPI.readFile(path);
  const fail = (cause: string) =>
    showPlanError({ action: 'import_plan_file', cause }, t('appActions.importFileFailed'));
  if (answer.error !== null) fail('read_failed');
  else if (loadPlan(answer)) showImported(answer);
  else fail('unreadable');
}

/** Downloads the plan that a link names, once the pilot has agreed. */
export async function importPlanLink(url: string): Promise<void> {
  const { host, path } = splitUrlHost(url);
  const isConfirmed = await new Promise<boolean>((resolve) => {
    const { requestConfirmation } = useAppStore.getState();
    requestConfirmation({ kind: 'import-url', url, host, path, resolve });
  });
  if (!isConfirmed) return;

  const answer = await flightPlanAPI.fetchRemote(url);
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
  // The map can't frame a route yet, so it goes to where the flight begins.
  if (success) usePlanBuilderStore.getState().startAtDeparture();
  return success;
}

function showImported({ fileName }: PlanFile): void {
  toast.success(t('appActions.importDone', { fileName }));
}

function showPlanError(context: ErrorContext, message: string): void {
  showErrorToast('flight_plan', context, message);
}
