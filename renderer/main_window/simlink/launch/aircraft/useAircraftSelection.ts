import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { searchRank } from './arrangeAircraft';
import { equipForPlan } from './equipForPlan';

/** Keeps the chosen aircraft to what is installed, and chooses the one that a plan or a link asks for. */
export function useAircraftSelection(installed: readonly ScannedAircraft[] | undefined): void {
  const { t } = useTranslation();
  const path = useLaunchStore((state) => state.selectedAircraftPath);
  const selected = useLaunchStore((state) => state.selectedAircraft);
  const planned = useLaunchStore((state) => state.plannedLoad);
  const wantedName = useLaunchStore((state) => state.pendingAircraftName);

  useEffect(() => {
    if (path === null || !installed?.length) return;
    const record = installed.find((aircraft) => aircraft.path === path) ?? null;
    if (record !== selected) useLaunchStore.getState().hydrateAircraft(record);
  }, [path, selected, installed]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them can change what is due.
  useEffect(() => {
    if (installed) equipForPlan(installed);
  }, [installed, planned, selected]);

  useEffect(() => {
    if (wantedName === null || !installed) return;
    const { selectAircraft, setPendingAircraftName } = useLaunchStore.getState();
    const wanted = findByName(installed, wantedName);
    if (wanted) selectAircraft(wanted);
    else toast.warning(t('appActions.aircraftNotFound', { name: wantedName }));
    setPendingAircraftName(null);
  }, [wantedName, installed, t]);
}

/** The best fit of those whose name or type holds the text. */
export function findByName(
  aircraft: readonly ScannedAircraft[],
  wanted: string,
): ScannedAircraft | undefined {
  const query = wanted.trim().toLowerCase();
  const fits = aircraft.filter(({ name, icao }) =>
    [name, icao].some((text) => text.toLowerCase().includes(query)),
  );
  const ranks = new Map(fits.map((one) => [one, searchRank(one, query)]));
  return fits.sort((a, b) => (ranks.get(a) ?? 0) - (ranks.get(b) ?? 0))[0];
}
