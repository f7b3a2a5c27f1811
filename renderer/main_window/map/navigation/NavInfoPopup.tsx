/** The popup of a clicked navigation feature. */
export function NavInfoPopup() {
  return null;
}
