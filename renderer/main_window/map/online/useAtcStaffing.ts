/** Marks the airports that online controllers staff. */
export function useAtcStaffing(): void {
  // Draws nothing yet.
}
