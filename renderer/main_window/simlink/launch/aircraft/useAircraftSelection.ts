import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { searchRank } from './arrangeAircraft';

/** Keeps the chosen aircraft to what is installed, and chooses the one that a link asks for. */
export function useAircraftSelection(installed: readonly ScannedAircraft[] | undefined): void {
  const { t } = useTranslation();
  const path = useLaunchStore((state) => state.selectedAircraftPath);
  const selected = useLaunchStore((state) => state.selectedAircraft);
  const wantedName = useLaunchStore((state) => state.pendingAircraftName);

  useEffect(() => {
    if (path === null || !installed?.length) return;
    const record = installed.find((aircraft) => aircraft.path === path) ?? null;
    if (record !== selected) useLaunchStore.getState().hydrateAircraft(record);
  }, [path, selected, installed]);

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
