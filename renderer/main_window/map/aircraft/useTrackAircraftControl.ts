import { MapControlButton } from '@app/map/MapControlButton';
import type { MapRef } from '@app/map/mapRef';
import { useMapStore } from '@app/stores/useMapStore';
import { useEffect, useRef } from 'react';

interface TrackAircraftControlInput {
  mapRef: MapRef;
  isConnected: boolean;
  onToggle: () => void;
}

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
export function useTrackAircraftControl(input: TrackAircraftControlInput): void {
  const { mapRef, isConnected, onToggle } = input;
  const isActive = useMapStore((state) => state.showPlaneTracker) && isConnected;
  const control = useRef<MapControlButton | null>(null);

  useEffect(() => {
    const map = mapRef.current;
    if (!map) return;
    const button = new MapControlButton({ iconSvg: CROSSHAIRS, onClick: onToggle });
    map.addControl(button, 'bottom-left');
    control.current = button;
    return () => {
      control.current = null;
      map.removeControl(button);
    };
  }, [mapRef, onToggle]);

  useEffect(() => {
    control.current?.setState({ visible: true, active: isActive, title: 'Track aircraft' });
  }, [isActive]);
}
