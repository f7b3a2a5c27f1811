import type { MapRef } from '@app/map/mapRef';

interface ContextMenuTriggerInput {
  mapRef: MapRef;
}

/** Keeps the place of a right click for the context menu. */
export function useContextMenuTrigger(_input: ContextMenuTriggerInput): void {
  // Draws nothing yet.
}
