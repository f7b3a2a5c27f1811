import { useSelectedPilot } from '@app/map/online/useSelectedPilot';
import { MapPopup } from '@app/map/popup/MapPopup';
import { useMapStore } from '@app/stores/useMapStore';
import { useEffect } from 'react';
import { OnlinePilotCard } from './OnlinePilotCard';

/** The popup of a clicked online pilot, which goes along with them. */
export function OnlinePilotPopup() {
  const selection = useMapStore((state) => state.networkSelection);
  const setNetworkSelection = useMapStore((state) => state.setNetworkSelection);
  const pilot = useSelectedPilot();

  const hasLeft = selection !== null && !pilot;
  useEffect(() => {
    if (hasLeft) setNetworkSelection(null);
  }, [hasLeft, setNetworkSelection]);

  if (!pilot) return null;
  // The click that closes this one may have picked another pilot.
  const close = () => {
    if (useMapStore.getState().networkSelection === selection) setNetworkSelection(null);
  };
  return (
    <MapPopup at={pilot} label={pilot.callsign} className="w-72" onClose={close}>
      <OnlinePilotCard pilot={pilot} onClose={close} />
    </MapPopup>
  );
}
