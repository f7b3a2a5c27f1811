/** Which layers of an open airport the map shows. */
export interface LayerVisibility {
  runways: boolean;
  runwayMarkings: boolean;
  runwayLights: boolean;
  taxiways: boolean;
  taxiwayLights: boolean;
  linearFeatures: boolean;
  signs: boolean;
  gates: boolean;
  windsocks: boolean;
  boundaries: boolean;
  pavements: boolean;
  approachLights: boolean;
  routingNetwork: boolean;
  animations: boolean;
  weather: boolean;
}

/** Which navigation data the map shows. */
export interface NavVisibility {
  navaids: boolean;
  ils: boolean;
  airspaces: boolean;
  /** "off", or the mode in which airways are drawn. */
  airwaysMode: string;
  natTracks: boolean;
}

/** The navigation layers that are either on or off. */
export type NavToggle = Exclude<keyof NavVisibility, 'airwaysMode'>;

export const DEFAULT_LAYER_VISIBILITY: LayerVisibility = {
  runways: true,
  runwayMarkings: true,
  runwayLights: true,
  taxiways: true,
  taxiwayLights: true,
  linearFeatures: true,
  signs: true,
  gates: true,
  windsocks: true,
  boundaries: true,
  pavements: true,
  approachLights: true,
  routingNetwork: false,
  animations: true,
  weather: true,
};

export const DEFAULT_NAV_VISIBILITY: NavVisibility = {
  navaids: false,
  ils: false,
  airspaces: false,
  airwaysMode: 'off',
  natTracks: false,
};
