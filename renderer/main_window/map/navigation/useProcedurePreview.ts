import type { MapRef } from '@app/map/mapRef';

interface ProcedurePreviewInput {
  mapRef: MapRef;
}

/** Draws the procedure that is selected in the airport panel. */
export function useProcedurePreview(_input: ProcedurePreviewInput): void {
  // Draws nothing yet.
}
