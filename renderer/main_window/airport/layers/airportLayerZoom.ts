/** The lowest zoom at which each kind of airport detail is drawn; none ends at a higher one. */
export const airportLayerZoom = {
  runways: 9,
  boundaries: 9,
  pavements: 11,
  taxiways: 11,
  beacon: 11,
  runwayEnds: 12,
  tower: 12,
  taxiwayNames: 13,
  runwayMarkings: 13,
  linearFeatures: 13,
  startupLocations: 13,
  windsocks: 13,
  labels: 13,
  lighting: 14,
} as const;
