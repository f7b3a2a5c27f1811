/** The card that appears after a landing, if the settings ask for landing reports. */
export function LandingReportCard() {
  return null;
}
