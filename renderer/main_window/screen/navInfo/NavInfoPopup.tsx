import { useMap } from '@app/map/MapContext';
import { useMapStore } from '@app/stores/useMapStore';
import { Popup } from 'maplibre-gl';
import { useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { NavInfoCard } from './NavInfoCard';

/** The popup of a clicked navigation feature. */
export function NavInfoPopup() {
  const map = useMap();
  const info = useMapStore((state) => state.navInfo);
  const setNavInfo = useMapStore((state) => state.setNavInfo);
  const [container] = useState(() => document.createElement('div'));

  useEffect(() => {
    if (!info) return;
    const popup = new Popup({
      className: 'nav-info-popup',
      closeButton: false,
      closeOnClick: false,
      maxWidth: 'none',
      offset: 14,
      // Not under the panels that stand on the map.
      padding: map.getPadding(),
    });
    // Closed for another one it must not take that away.
    popup.on('close', () => {
      if (useMapStore.getState().navInfo === info) setNavInfo(null);
    });
    popup.setLngLat([info.longitude, info.latitude]).setDOMContent(container).addTo(map);
    const clicks = map.on('click', ({ originalEvent }) => {
      // The second half of a double click would close what the first has opened.
      if (originalEvent.detail <= 1) popup.remove();
    });
    return () => {
      clicks.unsubscribe();
      popup.remove();
    };
  }, [map, info, container, setNavInfo]);

  if (!info) return null;
  return createPortal(<NavInfoCard info={info} onClose={() => setNavInfo(null)} />, container);
}
