import { z } from 'zod';
import { storedRecord } from './storedValues';

const isOn = z.boolean().catch(true);
const isOff = z.boolean().catch(false);

/** Which layers of an open airport the map shows. */
export const layerVisibility = storedRecord({
  runways: isOn,
  runwayMarkings: isOn,
  runwayLights: isOn,
  taxiways: isOn,
  taxiwayLights: isOn,
  linearFeatures: isOn,
  signs: isOn,
  gates: isOn,
  windsocks: isOn,
  boundaries: isOn,
  pavements: isOn,
  approachLights: isOn,
  routingNetwork: isOff,
  animations: isOn,
  weather: isOn,
});

/** Which navigation data the map shows. */
export const navVisibility = storedRecord({
  navaids: isOff,
  ils: isOff,
  airspaces: isOff,
  /** "off", or the mode in which airways are drawn. */
  airwaysMode: z.string().catch('off'),
  natTracks: isOff,
});

export type LayerVisibility = z.infer<typeof layerVisibility>;
export type NavVisibility = z.infer<typeof navVisibility>;
/** The navigation layers that are either on or off. */
export type NavToggle = Exclude<keyof NavVisibility, 'airwaysMode'>;

export const DEFAULT_LAYER_VISIBILITY: LayerVisibility = layerVisibility.parse({});
export const DEFAULT_NAV_VISIBILITY: NavVisibility = navVisibility.parse({});
