/** The popup of the selected online pilot. */
export function OnlinePilotPopup() {
  return null;
}
