import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportTabId } from '@common/app/appAction';
import { useEffect, useState } from 'react';

const FIRST_TAB: AirportTabId = 'info';

/** Which tab of the panel is open, and whether the pilot has folded it. */
export function useAirportPanelView() {
  const [tab, setTab] = useState(FIRST_TAB);
  const [isFolded, setIsFolded] = useState(false);

  useEffect(() => {
    const show = (shown: AirportTabId) => {
      setTab(shown);
      setIsFolded(false);
    };
    const showRequestedTab = () => {
      const { pendingAirportTab, selectedICAO, clearPendingAirportTab } = useAppStore.getState();
      if (!pendingAirportTab || pendingAirportTab.icao !== selectedICAO) return;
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
