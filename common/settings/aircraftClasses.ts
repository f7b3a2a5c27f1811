/** The engine classes by which range rings, routes and plans are worked out. */
export const AIRCRAFT_CLASSES = ['jet', 'turboprop', 'prop'] as const;

export type AircraftClass = (typeof AIRCRAFT_CLASSES)[number];
