/*
 * Draws the sectors of the network's data set and marks those with a controller among the stations
 * of useOnlineNetwork. Drawing depends on the map and the data set alone, while marking also runs
 * when the set of staffed sectors changes. A toast tells when the data set can't be had.
 */
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useVatsimSectors } from '@app/queries/useVatsimData';
import { useMapStore } from '@app/stores/useMapStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { matchFirControllers, matchTraconControllers } from './sectors/matchControllers';
import {
  clearVatsimSectors,
  markStaffedSectors,
  renderVatsimSectors,
} from './sectors/sectorLayers';
import { useOnlineNetwork } from './useOnlineNetwork';

/** Draws the airspace of the VATSIM network, and which of it has a controller. */
export function useVatsimSectorLayers(): void {
  const { t } = useTranslation();
  const map = useMap();
  const isEnabled = useMapStore((state) => state.vatsimEnabled);
  const { data: answer, isError } = useVatsimSectors(isEnabled);
  const dataset = (isEnabled && answer?.dataset) || null;
  // An undefined answer is still awaited; only an error or an explicit null counts as missing.
  const isMissing = isEnabled && (isError || answer?.dataset === null);
  useEffect(() => {
    if (isMissing) showMissingServiceToast('vatsim-sectors', t('toolbar.sectorsSilent'));
  }, [isMissing, t]);

  const { stations } = useOnlineNetwork();
  const staffed = useMemo(
    () =>
      dataset && {
        firs: matchFirControllers(dataset, stations),
        tracons: matchTraconControllers(dataset, stations),
      },
    [dataset, stations],
  );
  /** Most answers of the network change nothing here. */
  const staffedIds = staffed && [...staffed.firs, ...staffed.tracons].map(({ id }) => id).join();

  useEffect(() => {
    if (!dataset) return;
    const stopWaiting = whenStyleReady(map, () => renderVatsimSectors(map, dataset));
    return () => {
      stopWaiting();
      clearVatsimSectors(map);
    };
  }, [map, dataset]);

  // It reads the latest staffed sectors without being a dependency, so a feed that yields the same
  // ids marks nothing anew.
  const mark = useEffectEvent(() => staffed && markStaffedSectors(map, staffed));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new data set comes without its layers
  useEffect(() => {
    // With nobody on duty the ids join to an empty string, which is not null, so marking runs then
    // too.
    if (staffedIds !== null) return whenStyleReady(map, () => mark());
  }, [map, dataset, staffedIds]);
}
