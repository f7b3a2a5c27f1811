/** A place on the earth in decimal degrees, north and east positive. */
export interface Position {
  latitude: number;
  longitude: number;
}

/** [longitude, latitude] in degrees: the order of the map and of polygons. */
export type LonLat = [longitude: number, latitude: number];

/** Only the place of what was found, if anything was. */
export const toPosition = (found: Position | null | undefined): Position | null =>
  found ? { latitude: found.latitude, longitude: found.longitude } : null;

export const toLonLat = ({ latitude, longitude }: Position): LonLat => [longitude, latitude];
export const fromLonLat = ([longitude, latitude]: LonLat): Position => ({ latitude, longitude });
