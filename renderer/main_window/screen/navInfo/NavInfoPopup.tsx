import { MapPopup } from '@app/map/popup/MapPopup';
import { useMapStore } from '@app/stores/useMapStore';
import { NavInfoCard } from './NavInfoCard';

/** The popup of a clicked navigation feature. */
export function NavInfoPopup() {
  const info = useMapStore((state) => state.navInfo);
  const setNavInfo = useMapStore((state) => state.setNavInfo);
  if (!info) return null;
  // The click that closes this one may have opened another.
  const close = () => {
    if (useMapStore.getState().navInfo === info) setNavInfo(null);
  };
  return (
    <MapPopup at={info} label={info.id} className="w-56" onClose={close}>
      <NavInfoCard info={info} onClose={close} />
    </MapPopup>
  );
}
