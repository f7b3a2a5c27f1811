/*
 * Passes on the nav data of the selected airport and remembers the last that arrived, so a closed
 * airport or a failed query doesn't empty the map. A failure shows a toast that stays until the
 * error changes or the hook unmounts.
 */
import type { NavData } from '@app/queries/useNavData';
import { useSelectedAirportNavData } from '@app/queries/useSelectedAirportNavData';
import { showErrorToast } from '@app/ui/showErrorToast';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/** What lies around the airport that was open last: it stays on the map until there is another. */
export function useLatestNavData(): NavData | undefined {
  const { t } = useTranslation();
  const { data, error, refetch } = useSelectedAirportNavData();
  useEffect(() => {
    if (!error) return;
    const message = t('errorBoundary.sectionFailed', { name: t('toolbar.aroundAirport') });
    const id = showErrorToast('map', { action: 'load_nav_data', cause: error }, message, {
      duration: Number.POSITIVE_INFINITY,
      action: { label: t('errorBoundary.retry'), onClick: () => void refetch() },
    });
    return () => void toast.dismiss(id);
  }, [error, refetch, t]);
  const [latest, setLatest] = useState(data);
  // Setting state during render makes React render again at once; the comparison keeps that from
  // looping.
  if (data && data !== latest) setLatest(data);
  return data ?? latest;
}
