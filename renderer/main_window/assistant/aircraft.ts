import { queryClient } from '@app/queries/queryClient';
import { scannedAircraftQuery } from '@app/queries/useScannedAircraftList';
import { equipForPlan } from '@app/simlink/launch/aircraft/equipForPlan';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { errorText } from '@common/text/errors';
import { sameName } from '@common/text/sameName';
import { isRefusal, type Refusal, refuse } from './commandResult';

const REUSED_FOR_MS = 60_000;
const MOST_CANDIDATES = 10;

/** What is installed in X-Plane. */
export const installedAircraft = (): Promise<ScannedAircraft[] | Refusal> =>
  queryClient
    .fetchQuery({ ...scannedAircraftQuery, staleTime: REUSED_FOR_MS })
    .catch((error: unknown) => refuse(`X-Plane's aircraft could not be read: ${errorText(error)}`));

/**
 * The aircraft of the next flight. After a start, only its place is known at first, and a new plan can
 * be for another one.
 */
export async function chosenAircraft(): Promise<ScannedAircraft | null> {
  const { selectedAircraftPath, selectedAircraft, plannedLoad } = useLaunchStore.getState();
  if (selectedAircraftPath === null || (selectedAircraft && !plannedLoad)) return selectedAircraft;
  const installed = await installedAircraft();
  if (isRefusal(installed)) return selectedAircraft;
  const now = useLaunchStore.getState();
  const aircraft = installed.find(({ path }) => path === now.selectedAircraftPath);
  if (aircraft && !now.selectedAircraft) now.hydrateAircraft(aircraft);
  equipForPlan(installed);
  return useLaunchStore.getState().selectedAircraft;
}

/** The whole name counts before a part of one. Of several with one name, each goes by its file. */
export function matchAircraftByName(
  installed: readonly ScannedAircraft[],
  wanted: string,
): ScannedAircraft | Refusal {
  const exact = installed.filter(
    ({ name, path }) => sameName(name, wanted) || sameName(path, wanted),
  );
  const text = wanted.trim().toUpperCase();
  const candidates =
    exact.length > 0 ? exact : installed.filter(({ name }) => name.toUpperCase().includes(text));
  const [aircraft] = candidates;
  if (!aircraft) return refuse(`No installed aircraft is named "${wanted}". Use list_aircraft.`);
  if (candidates.length === 1) return aircraft;
  const isShared = (name: string) => candidates.filter((one) => one.name === name).length > 1;
  const names = candidates
    .slice(0, MOST_CANDIDATES)
    .map(({ name, path }) => (isShared(name) ? path : name));
  return refuse(`"${wanted}" matches several aircraft: ${names.join(', ')}. Give the full name.`);
}
