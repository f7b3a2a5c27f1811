/*
 * Puts two buttons at the map's bottom left and keeps them in step with two stores. One effect
 * owns the buttons' life on the map, the other passes them visibility, active state and title
 * whenever one of these changes. Clicks go the other way: they flip a flag in a store, and the new
 * flag comes back through the second effect.
 */
import { useMap } from '@app/map/MapContext';
import { MapControlButton } from '@app/map/MapControlButton';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';

const icon = (paths: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="18" height="18" viewBox="0 0 24 24" fill="none"
  stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"
  pointer-events="none">${paths}</svg>`;

const MOUNTAIN = icon('<path d="m8 3 4 8 5-5 5 15H2L8 3z"/>');
const SIGNPOST = icon('<path d="M12 13v8M12 3v3M4.5 6h13.9L22 9.5 18.4 13H4.5L2 9.5z"/>');

/** The map's buttons for the plan's profile and its bar, while there is a plan. */
export function useMapPanelToggles(): void {
  const map = useMap();
  const { t } = useTranslation();
  // Reduced to a boolean, so edits within a plan don't render the hook again.
  const hasPlan = useFlightPlanStore((state) => state.fmsData !== null);
  const isBarShown = useFlightPlanStore((state) => state.showFlightPlanBar);
  const isProfileOpen = useMapStore((state) => state.profileStripOpen);
  const buttons = useRef<{ profile: MapControlButton; bar: MapControlButton } | null>(null);

  useEffect(() => {
    const profile = new MapControlButton({ iconSvg: MOUNTAIN, onClick: toggleProfile });
    const bar = new MapControlButton({ iconSvg: SIGNPOST, onClick: toggleFlightPlanBar });
    map.addControl(profile, 'bottom-left');
    map.addControl(bar, 'bottom-left');
    buttons.current = { profile, bar };
    return () => {
      // Emptied before the controls go, so that the state effect finds no button that has left the
      // map.
      buttons.current = null;
      map.removeControl(profile);
      map.removeControl(bar);
    };
  }, [map]);

  useEffect(() => {
    buttons.current?.profile.setState({
      visible: hasPlan,
      active: isProfileOpen,
      title: t(isProfileOpen ? 'profile.hide' : 'profile.show'),
    });
    buttons.current?.bar.setState({
      visible: hasPlan,
      active: isBarShown,
      title: t(isBarShown ? 'flightPlanBar.hide' : 'flightPlanBar.show'),
    });
  }, [hasPlan, isProfileOpen, isBarShown, t]);
}

/**
 * Reads the store at the moment of the click, so the handler that is handed over once doesn't go
 * stale.
 */
function toggleProfile(): void {
  const { profileStripOpen, setProfileStripOpen } = useMapStore.getState();
  setProfileStripOpen(!profileStripOpen);
}

function toggleFlightPlanBar(): void {
  const { showFlightPlanBar, setFlightPlanBarShown } = useFlightPlanStore.getState();
  setFlightPlanBarShown(!showFlightPlanBar);
}
