import { type CompanionApp, useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { sleep } from '@common/async/withTimeout';
import { t } from 'i18next';
import { toast } from 'sonner';
import { showCompanionFailure, tryCompanionApp } from './startCompanionApp';

/**
 * Starts the programs that the pilot wants before X-Plane, one after the other, and gives them their
 * time. Answers how many there are; one that fails keeps nobody from flying. `enter` hears what is
 * waited for, and throws once the launch is given up.
 */
export async function startCompanionApps(enter: (step: string) => void): Promise<number> {
  // They run on the computer, for the pilot who sits there.
  if (appAPI.isRemoteClient) return 0;
  const wanted = useCompanionAppsStore.getState().tools.filter(({ autoLaunch }) => autoLaunch);
  const started: CompanionApp[] = [];
  const failures: Parameters<typeof showCompanionFailure>[] = [];
  for (const app of wanted) {
    enter(t('launcher.waiting.companion', { name: app.name }));
    const code = await tryCompanionApp(app);
    if (code) failures.push([app, code]);
    else started.push(app);
  }

  const names = started.map(({ name }) => name).join(', ');
  if (names) toast(t('settings.companionApps.statusPill', { names }));
  // The latest message lies on top.
  for (const failure of failures) showCompanionFailure(...failure);

  const seconds = Math.max(0, ...started.map((app) => app.delayBeforeXPlaneSec));
  if (seconds > 0) {
    enter(t('launcher.waiting.delay', { names, seconds }));
    await sleep(seconds * 1000);
  }
  return started.length;
}
