/** Draws the procedure that is selected in the airport panel. */
export function useProcedurePreview(): void {
  // Draws nothing yet.
}
