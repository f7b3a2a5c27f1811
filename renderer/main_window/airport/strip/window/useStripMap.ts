import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { useTaxiGuidanceStore } from '../../taxi/useTaxiGuidanceStore';

/** Whether the strip's window shows a map, and which: the taxi map, or in the air that of the flight. */
export function useStripMap() {
  const { t } = useTranslation();
  const [isMapShown, setIsMapShown] = useState(false);
  const hasFlightMap = useSettingsStore((state) => state.flightStrip.flightMapOnTakeoff);
  const isAirborne = useXPlaneStateStore(({ state }) => state?.onGround === false);
  const isFlightMap = hasFlightMap && isAirborne;

  // The taxi map ends with the taxiing.
  useEffect(() => {
    if (hasFlightMap) return;
    return useXPlaneStateStore.subscribe((next, previous) => {
      if (previous.state?.onGround && next.state?.onGround === false) setIsMapShown(false);
    });
  }, [hasFlightMap]);

  function toggleMap(): void {
    const { departure, arrival } = useTaxiGuidanceStore.getState();
    const hasContent = isFlightMap || departure !== null || arrival !== null;
    if (isMapShown || hasContent) setIsMapShown(!isMapShown);
    else toast.info(t('flightStrip.taxiMapNoRoute'));
  }

  return { isMapShown, isFlightMap, toggleMap };
}
