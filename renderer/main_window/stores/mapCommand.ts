import type { NavToggle } from './layerVisibility';

/** What another part of the program asks the map to do once. */
export type MapCommand =
  | { kind: 'startHelipad'; icao: string; index: number }
  | { kind: 'startPin'; latitude: number; longitude: number; heading: number }
  | { kind: 'navLayers'; layers: Partial<Record<NavToggle, boolean>> }
  | { kind: 'followPlane' }
  | { kind: 'viewAirport' }
  | { kind: 'viewPlan' }
  | { kind: 'viewTaxiRoute' }
  | { kind: 'viewPosition'; latitude: number; longitude: number; zoom: number }
  | { kind: 'tellAtRest'; tell: () => void };
