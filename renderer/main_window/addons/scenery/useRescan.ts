import { itemsChangedText, showRescanResult } from '@app/addons/rescanResult';
import { rendererLogger } from '@app/logging/rendererLogger';
import { t } from 'i18next';
import { useState } from 'react';
import { useSceneryList } from './sceneryQueries';

/** Looks through the scenery folders again, and has the map show the airports that came or went. */
export function useRescan() {
  const { data: packs, refetch } = useSceneryList(false);
  const [isRescanning, setRescanning] = useState(false);

  const rescan = async () => {
    setRescanning(true);
    try {
      const { data: found, isError } = await refetch();
      if (isError) return; // The panel says why in place of the list.
      const { diff } = await appAPI.resyncCustomAirports();
      showRescanResult([
        ...itemsChangedText(found && packs ? found.length - packs.length : 0),
        ...airportsChangedText(diff),
      ]);
    } catch (error) {
      rendererLogger.warn('Could not read the custom airports anew', error);
    } finally {
      setRescanning(false);
    }
  };
  return { isRescanning, rescan };
}

function airportsChangedText(difference: number): string[] {
  if (difference === 0) return [];
  const count = Math.abs(difference);
  return [
    t(difference > 0 ? 'addonManager.rescanAirportsAdded' : 'addonManager.rescanAirportsRemoved', {
      count,
    }),
  ];
}
