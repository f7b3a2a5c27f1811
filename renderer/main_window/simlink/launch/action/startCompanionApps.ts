import { type CompanionApp, useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { sleep } from '@common/async/withTimeout';
import { t } from 'i18next';
import { toast } from 'sonner';
import { startCompanionApp } from './startCompanionApp';

/**
 * Starts the programs that the pilot wants before X-Plane, one after the other, and gives them their
 * time. Answers how many there are; one that fails keeps nobody from flying.
 */
export async function startCompanionApps(): Promise<number> {
  // They run on the computer, for the pilot who sits there.
  if (appAPI.isRemoteClient) return 0;
  const wanted = useCompanionAppsStore.getState().tools.filter(({ autoLaunch }) => autoLaunch);
  const started: CompanionApp[] = [];
  for (const app of wanted) {
    if (await startCompanionApp(app)) started.push(app);
  }
  if (started.length === 0) return 0;

  const names = started.map(({ name }) => name).join(', ');
  toast(t('settings.companionApps.statusPill', { names }));
  const delaySec = Math.max(0, ...started.map((app) => app.delayBeforeXPlaneSec));
  if (delaySec > 0) await sleep(delaySec * 1000);
  return started.length;
}
