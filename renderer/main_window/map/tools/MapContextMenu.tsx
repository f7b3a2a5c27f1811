import type { MapRef } from '@app/map/mapRef';

interface MapContextMenuProps {
  mapRef: MapRef;
  onStartHere: (latitude: number, longitude: number) => void;
}

/** The map's context menu. */
export function MapContextMenu(_props: MapContextMenuProps) {
  return null;
}
