import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import { type LiveFlightState, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { windowSize } from '@app/ui/pagePixels';
import type { AirportTabId } from '@common/app/appAction';
import { useEffect, useState } from 'react';

const FIRST_TAB: AirportTabId = 'info';

/** A page as narrow as a phone has no room beside the panel. */
const NARROW_PX = 640;

/** Whether the panel would cover a replay's controls, or the report of a landing. */
const isInTheWay = ({ replay, landing }: LiveFlightState) =>
  (replay !== null || landing !== null) && windowSize().width < NARROW_PX;

/** Which tab of the panel is open, and whether the pilot has folded it. */
export function useAirportPanelView() {
  const [tab, setTab] = useState(FIRST_TAB);
  const [isFolded, setIsFolded] = useState(() => isInTheWay(useLiveFlightStore.getState()));

  useEffect(() => {
    const show = (shown: AirportTabId) => {
      setTab(shown);
      setIsFolded(false);
    };
    const showRequestedTab = () => {
      const { pendingAirportTab, selectedICAO, clearPendingAirportTab } = useAppStore.getState();
      if (!pendingAirportTab || pendingAirportTab.icao !== selectedICAO?.toUpperCase()) return;
      clearPendingAirportTab();
      show(pendingAirportTab.tab);
    };
    showRequestedTab();
    return useAppStore.subscribe((now, before) => {
      if (now.selectedICAO !== before.selectedICAO) setTab(FIRST_TAB);
      if (now.startPosition && now.startPosition !== before.startPosition) show('start');
      showRequestedTab();
    });
  }, []);

  useEffect(
    () =>
      useLiveFlightStore.subscribe((now, before) => {
        if (isInTheWay(now) && !isInTheWay(before)) setIsFolded(true);
      }),
    [],
  );

  return {
    tab,
    isFolded,
    setIsFolded,
    openTab(opened: AirportTabId) {
      setTab(opened);
      trackEvent('airport_tab_opened', { tab: opened });
    },
  };
}
