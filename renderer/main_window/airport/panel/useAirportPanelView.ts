import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import { type LiveFlightState, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { windowSize } from '@app/ui/pagePixels';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import type { AirportTabId } from '@common/app/appAction';
import { useEffect, useLayoutEffect, useState } from 'react';

const FIRST_TAB: AirportTabId = 'info';

/** A page as narrow as a phone has no room beside the panel. */
const NARROW_PX = 640;

/** Whether the panel would cover a replay's controls, or the report of a landing. */
const isInTheWay = ({ replay, landing }: LiveFlightState) =>
  (replay !== null || landing !== null) && windowSize().width < NARROW_PX;

/** Which tab of the panel is open. It unfolds for what is asked of it, and folds for a flight. */
export function useAirportPanelView() {
  const [tab, setTab] = useState(FIRST_TAB);
  const foldAirport = usePanelModeStore((state) => state.foldAirport);

  // Before the first picture, and before a request unfolds it.
  useLayoutEffect(() => {
    foldAirport(isInTheWay(useLiveFlightStore.getState()));
    return useLiveFlightStore.subscribe((now, before) => {
      if (isInTheWay(now) && !isInTheWay(before)) foldAirport(true);
    });
  }, [foldAirport]);

  useEffect(() => {
    const show = (shown: AirportTabId) => {
      setTab(shown);
      foldAirport(false);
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
  }, [foldAirport]);

  return {
    tab,
    openTab(opened: AirportTabId) {
      setTab(opened);
      trackEvent('airport_tab_opened', { tab: opened });
    },
  };
}
