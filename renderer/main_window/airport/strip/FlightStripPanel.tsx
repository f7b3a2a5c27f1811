interface FlightStripPanelProps {
  onCenterPlane: () => void;
}

/** The flight strip over the map. */
export function FlightStripPanel(_props: FlightStripPanelProps) {
  return null;
}
