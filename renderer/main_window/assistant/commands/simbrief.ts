/*
 * Fetches the pilot's latest SimBrief plan, imports it and sends its files to the FMS folders from
 * Settings. Briefing and import both fetch anew, but sending takes the plan already in the flight
 * plan store, so an import has to come first. Failures on the way become refusals or per-file
 * results that the assistant can read.
 */
import { en } from '@app/locales/en';
import {
  buildSimbriefFmsDownloads,
  downloadSimbriefFms,
  isInMissingXPlane,
  type SimbriefFmsDownloadItem,
} from '@app/planner/simbrief/fmsDownloads';
import { loadFromSimbrief } from '@app/planner/simbrief/loadFromSimbrief';
import { fetchSimbriefLatest } from '@app/planner/simbrief/simbriefQuery';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { errorText } from '@common/text/errors';
import { sameName } from '@common/text/sameName';
import { type AssistantCommands, answer, isRefusal, type Refusal, refuse } from '../commandResult';
import { shapeSimbriefBriefing } from '../records/briefing';

export const simbriefCommands = {
  async get_simbrief_briefing() {
    const plan = await fetchLatestPlan();
    return isRefusal(plan) ? plan : answer(shapeSimbriefBriefing(plan));
  },

  async import_simbrief() {
    const plan = await fetchLatestPlan();
    if (isRefusal(plan)) return plan;
    loadFromSimbrief(plan);
    return answer({
      ...shapeSimbriefBriefing(plan),
      fms_targets: fmsTargets().map(({ label }) => label),
    });
  },

  async send_simbrief_to_fms({ target }) {
    const { simbriefData: plan } = useFlightPlanStore.getState();
    if (!plan) return refuse('No SimBrief plan is imported. Call import_simbrief first.');
    const targets = fmsTargets();
    if (targets.length === 0) {
      return refuse('No FMS folder is set up. The pilot adds one in Settings > SimBrief.');
    }
    // Without a target, every folder is served. An unknown name is refused with the list of
    // labels, so the assistant can ask again with a right one.
    if (target && !targets.some(({ label }) => sameName(label, target))) {
      const labels = targets.map(({ label }) => label).join(', ');
      return refuse(`No FMS target is named "${target}". The targets are: ${labels}.`);
    }
    // Targets that share the wanted label all get their file. The list can still be empty for a
    // known target, when the plan offers nothing in its format.
    const files = buildSimbriefFmsDownloads(plan, targets).filter(
      ({ label }) => !target || sameName(label, target),
    );
    if (files.length === 0) {
      return refuse('This SimBrief plan has no file for any of the FMS targets in Settings.');
    }
    const sent = [];
    // Files go one after another, and send turns its errors into results, so one failure does not
    // keep the rest from being sent.
    for (const file of files) sent.push(await send(file));
    return answer({ sent });
  },
} satisfies Partial<AssistantCommands>;

const fmsTargets = () => useSettingsStore.getState().simbrief.fmsExportTargets;

async function fetchLatestPlan(): Promise<SimbriefOfp | Refusal> {
  const { pilotId } = useSettingsStore.getState().simbrief;
  if (pilotId === '') {
    return refuse(
      'No SimBrief account is set. The pilot adds a username or Pilot ID in Settings > SimBrief.',
    );
  }
  // A failed request becomes a refusal here, which is why callers check isRefusal and need no try.
  return fetchSimbriefLatest(pilotId).catch((error: unknown) =>
    refuse(`SimBrief did not return a flight plan: ${errorText(error)}`),
  );
}

async function send({ label, url, folderPath, filename, formatKey }: SimbriefFmsDownloadItem) {
  // The folder check sits inside the async function so that an error thrown by it reaches the same
  // catch as one from the download.
  const download = async () =>
    (await isInMissingXPlane(folderPath))
      ? { success: false as const, error: en.setup.missing }
      : downloadSimbriefFms({ url, targetDir: folderPath, filename, format: formatKey });
  const result = await download().catch((error: unknown) => ({
    success: false as const,
    error: errorText(error),
  }));
  const file = { target: label, name: filename };
  return result.success ? { ...file, sent: true } : { ...file, sent: false, error: result.error };
}
