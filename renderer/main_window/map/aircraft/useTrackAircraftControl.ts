/*
 * Puts a button on the map that toggles the tracking of the own aircraft, and keeps its look in
 * step with the stores. One effect adds and removes the button with the map, and the other sets
 * its state through a shared ref.
 */
import { useMap } from '@app/map/MapContext';
import { MapControlButton } from '@app/map/MapControlButton';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { togglePlaneTracker } from './togglePlaneTracker';

/** Crosshairs, with a dot in the button's corner while the aircraft is tracked. */
const CROSSHAIRS = `
<svg xmlns="http://www.w3.org/2000/svg" width="18" height="18" viewBox="0 0 24 24" fill="none"
  stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"
  pointer-events="none" overflow="visible">
  <circle cx="12" cy="12" r="7"/><path d="M12 1v3M12 20v3M1 12h3M20 12h3"/>
  <circle cx="23" cy="1" r="4" fill="currentColor" stroke="none"
    class="hidden in-aria-pressed:block"/>
</svg>`;

/** The map's button that shows the own aircraft. */
export function useTrackAircraftControl(): void {
  const { t } = useTranslation();
  const map = useMap();
  const isConnected = useXPlaneStateStore((state) => state.connected);
  // Tracking may be switched on without a simulator, but the button then looks off. The hook
  // stands first so that it runs on each render.
  const isActive = useMapStore((state) => state.showPlaneTracker) && isConnected;
  const control = useRef<MapControlButton | null>(null);

  // Has to come before the effect below. Effects run in order, so the ref is filled when the state
  // is first set.
  useEffect(() => {
    const button = new MapControlButton({ iconSvg: CROSSHAIRS, onClick: togglePlaneTracker });
    map.addControl(button, 'bottom-left');
    control.current = button;
    return () => {
      control.current = null;
      map.removeControl(button);
    };
  }, [map]);

  useEffect(() => {
    control.current?.setState({
      visible: true,
      active: isActive,
      title: t('navigation.trackAircraft'),
    });
  }, [isActive, t]);
}
