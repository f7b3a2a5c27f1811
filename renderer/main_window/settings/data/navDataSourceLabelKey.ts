import type { NavDataSource } from '@common/nav/sources';

/** By the folder that a file lies in, where nothing else tells. */
const LABELS_BY_FOLDER = [
  ['Custom Data', 'settings.navigation.customDataLabel'],
  ['Custom Scenery', 'settings.navigation.customAirportLabel'],
  ['default data', 'settings.navigation.xplaneDefaultLabel'],
] as const;

const LABELS_BY_SOURCE = {
  navigraph: 'settings.navigation.navigraphLabel',
  custom: 'settings.navigation.customDataLabel',
  'xplane-default': 'settings.navigation.xplaneDefaultLabel',
} as const satisfies Record<NavDataSource['source'], string>;

/** What the pilot reads of a source that names no provider. */
export function navDataSourceLabelKey(
  source: NavDataSource['source'] | undefined,
  path: string | null = null,
) {
  if (source) return LABELS_BY_SOURCE[source];
  const byFolder = LABELS_BY_FOLDER.find(([folder]) => path?.includes(folder));
  return byFolder?.[1] ?? 'settings.navigation.defaultLabel';
}
