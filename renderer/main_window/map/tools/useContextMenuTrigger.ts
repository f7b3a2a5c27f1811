/** Keeps the place of a right click for the context menu. */
export function useContextMenuTrigger(): void {
  // Draws nothing yet.
}
