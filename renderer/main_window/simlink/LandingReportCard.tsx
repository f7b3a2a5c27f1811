interface LandingReportCardProps {
  onShowOnMap: (latitude: number, longitude: number) => void;
}

/** The card that appears after a landing. */
export function LandingReportCard(_props: LandingReportCardProps) {
  return null;
}
