import { exportFormatTag } from '@app/analytics/exportFormatTag';
import { trackEvent } from '@app/analytics/trackEvent';
import type { FmsExportTarget } from '@app/stores/settings/simbriefSettings';
import type { SimbriefFmsDownloadRequest, SimbriefFmsDownloadResult } from '@common/feeds/simbrief';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useMutation } from '@tanstack/react-query';
import { planFileBaseName } from '../export/renderExport';

/** The formats in which SimBrief offers a plan, in the order of the menus, as SimBrief calls them. */
export const SIMBRIEF_FMS_EXPORT_TARGETS = [
  { key: 'xpe', label: 'X-Plane 11/12' },
  { key: 'xpn', label: 'X-Plane 11/12 without SID and STAR' },
  { key: 'tfd', label: 'TFDi Design 717' },
  { key: 'zbo', label: 'Telvar 737' },
  { key: 'ffa', label: 'FlightFactor A320' },
  { key: 'ixg', label: 'IXEG 737' },
  { key: 'jar', label: 'JARDesign' },
  { key: 'lvd', label: 'Level-D 767' },
  { key: 'psx', label: 'Aerowinx PSX' },
  { key: 'inb', label: 'Inibuilds' },
  { key: 'mjc', label: 'Majestic Q400' },
  { key: 'gtn', label: 'Garmin GTN (universal)' },
  { key: 'vfp', label: 'VATSIM filed flight plan' },
  { key: 'sfp', label: 'Squawkbox' },
  { key: 'pdf', label: 'Briefing PDF' },
] as const;

/** Aircraft that look for one file only. */
const FIXED_FMS_FILE_NAMES: Partial<Record<string, string>> = { zbo: 'b738x.xml' };

/** One of a briefing's files, and where the pilot wants it. */
export interface SimbriefFmsDownloadItem extends FmsExportTarget {
  url: string;
  filename: string;
}

export const fmsExportTargetLabel = (formatKey: string): string =>
  SIMBRIEF_FMS_EXPORT_TARGETS.find(({ key }) => key === formatKey)?.label ?? formatKey;

/** The files that SimBrief has for the pilot's targets, in their order. */
export function buildSimbriefFmsDownloads(
  ofp: SimbriefOfp,
  targets: readonly FmsExportTarget[],
): SimbriefFmsDownloadItem[] {
  const { directory = '', ...files } = ofp.fms_downloads ?? {};
  return targets.flatMap((target) => {
    const file = Object.hasOwn(files, target.formatKey) ? files[target.formatKey] : undefined;
    const link = typeof file === 'object' ? file.link : undefined;
    if (!link) return [];
    const filename = simbriefFmsFileName(target.formatKey, ofp, link);
    return [{ ...target, url: directory + link, filename }];
  });
}

export const simbriefFmsFileName = (
  formatKey: string,
  { origin, destination }: Pick<SimbriefOfp, 'origin' | 'destination'>,
  link: string,
): string =>
  FIXED_FMS_FILE_NAMES[formatKey] ??
  planFileBaseName(origin.icao_code, destination.icao_code, downloadLinkExtension(link));

/** The ".fms" of "plans/EKZHESZN_XPN_1.fms?dl=1"; empty where there is none. */
export function downloadLinkExtension(link: string): string {
  const [path = ''] = link.split(/[?#]/);
  const [file = ''] = path.slice(path.lastIndexOf('/') + 1).split('--');
  return /.(\.[A-Za-z0-9]+)$/.exec(file)?.[1] ?? '';
}

/** A folder that was made where X-Plane's drive is away would take the plan, and nobody find it. */
export async function isInMissingXPlane(folder: string): Promise<boolean> {
  if (await appAPI.isSetupComplete()) return false;
  const installation = await xplaneAPI.getActiveInstallation();
  if (!installation || !folder.startsWith(installation.path)) return false;
  return /^([\\/]|$)/.test(folder.slice(installation.path.length));
}

interface FmsDownload extends SimbriefFmsDownloadRequest {
  format: string;
}

/** Has the back end save one file. */
export async function downloadSimbriefFms({
  format,
  ...request
}: FmsDownload): Promise<SimbriefFmsDownloadResult> {
  const answer = await simbriefAPI.downloadFmsFile(request);
  if (answer.success) trackEvent('fms_exported', { format: exportFormatTag(format) });
  return answer;
}

export const useSimbriefFmsDownload = () => useMutation({ mutationFn: downloadSimbriefFms });
